-- {}
local reply = object()
reply.list = {
    object {id = 12, nm = "春風杯", dt = "2025/03/03〜03/30", isCancelled = false},
    object {id = 11, nm = "雪見杯", dt = "2025/02/03〜03/02", isCancelled = false},
    object {id = 10, nm = "初夢杯", dt = "2025/01/06〜02/02", isCancelled = true},
    object {id = 9, nm = "紅葉杯", dt = "2024/10/07〜11/03", isCancelled = false}}
return reply
