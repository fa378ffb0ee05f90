-- {"key": 3}
-- Fails before it has read the request, so it doesn't know its type.
return object {_type = -1, error = "メンテナンス中です。"}
