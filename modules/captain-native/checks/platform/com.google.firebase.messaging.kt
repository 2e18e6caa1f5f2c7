package com.google.firebase.messaging

class RemoteMessage {
  val data: Map<String, String> = TODO()
  val messageId: String? = TODO()

  class Builder(to: String) {
    fun setData(data: Map<String, String>): Builder = TODO()
    fun build(): RemoteMessage = TODO()
  }
}
