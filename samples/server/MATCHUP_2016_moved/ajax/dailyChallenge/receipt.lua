-- {"ucid": "12"}
return {appResult = {message = "チャレンジは終了しました。", status = "ペナントに移動します。",
                     scene = "PennantRoot", situation = "PENNANT_2016", url = ""}}
