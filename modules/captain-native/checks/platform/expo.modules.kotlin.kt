package expo.modules.kotlin

import android.content.Context

class AppContext {
  val reactContext: Context? = TODO()
}

interface Promise {
  fun resolve()
  fun reject(code: String?, message: String?, cause: Throwable?)
}
