-- From now on a ticket is about to expire.
player.notices = object {
    bonusInfo = "",
    ticketAlert = object {expiredAt = "12月31日 23:59", thumb = "img/item/ticket.png", url = "/shop/ticket"}}
