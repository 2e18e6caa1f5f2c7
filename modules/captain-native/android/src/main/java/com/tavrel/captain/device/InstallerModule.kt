package com.tavrel.captain.device

import android.content.Context
import android.net.Uri
import com.tavrel.captain.device.icons.LauncherAliases
import com.tavrel.captain.device.icons.LauncherIcons
import com.tavrel.captain.device.packages.PackageIdentity
import com.tavrel.captain.device.packages.identityOf
import com.tavrel.captain.device.packages.sha256Of
import com.tavrel.captain.device.push.PhonePush
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

class InstallerModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()
  private val push get() = PhonePush.of(context)
  private val icons get() = LauncherIcons(LauncherAliases(context))

  override fun definition() = ModuleDefinition {
    Name("CaptainInstaller")

    AsyncFunction("pushState") {
      val state = push.state()
      mapOf(
        "id" to state.id,
        "secret" to state.secret,
        "token" to state.token,
        "owner" to state.owner,
        "binding" to state.binding,
        "pendingUnbind" to state.pendingUnbind,
        "generation" to push.generation,
        "lastReceivedAt" to state.lastReceivedAt,
      ).filterValues { it != null }
    }

    AsyncFunction("flushPush") { push.flush() }

    AsyncFunction("savePushBinding") {
        id: String, secret: String, token: String, owner: String, binding: String, generation: Int, promise: Promise ->
      if (push.bind(id, secret, token, owner, binding, generation)) promise.resolve()
      else promise.reject("ERR_BINDING_OVERTAKEN", "تغير الحساب أثناء ربط الجهاز", null)
    }

    AsyncFunction("clearPushBinding") { push.clear() }

    // No build before this one kept a session elsewhere.
    AsyncFunction("legacyState") { mapOf("read" to true, "signedOut" to false, "session" to null) }

    AsyncFunction("setNotificationPrivacy") { hidesAmounts: Boolean -> push.hideAmounts(hidesAmounts) }

    Function("currentIcon") { names: List<String> -> icons.current(names) }

    Function("applyIcon") { name: String, names: List<String> -> icons.apply(name, names) }

    AsyncFunction("sha256") { file: String -> sha256Of(File(requireNotNull(Uri.parse(file).path))) }

    AsyncFunction("verifyApk") { file: String, name: String, versionCode: Long, versionName: String ->
      identityOf(file, context.packageManager) == PackageIdentity(name, versionCode, versionName)
    }
  }
}
