package expo.modules.kotlin

import android.app.Activity
import android.content.Context

class AppContext {
  val reactContext: Context? = TODO()
  val currentActivity: Activity? = TODO()
}

interface Promise {
  fun resolve()
  fun reject(code: String?, message: String?, cause: Throwable?)
}
