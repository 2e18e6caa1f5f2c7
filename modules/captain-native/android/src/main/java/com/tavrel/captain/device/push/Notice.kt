package com.tavrel.captain.device.push

private const val SCOPE = "captain"

/** A message as the captain reads it on the phone. */
internal data class Notice(val title: String, val text: String)

/** Null when the message is for another application, another account or nobody. */
internal fun noticeFor(data: Map<String, String>, state: PushState): Notice? {
  val isOurs = state.binding != null && data["app_scope"] == SCOPE && data["binding_id"] == state.binding
  if (!isOurs) return null
  val shown = { text: String -> if (state.hidesAmounts) withoutAmounts(text) else text }
  return Notice(
    title = shown(data["title"].orEmpty().ifBlank { "طلبات التوصيل" }),
    text = shown(data["body"].orEmpty().ifBlank { "وصلك تحديث جديد. اضغط لعرضه." }),
  )
}
