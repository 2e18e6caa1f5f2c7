package com.tavrel.captain.device

import com.tavrel.captain.device.icons.LauncherEntries
import com.tavrel.captain.device.icons.LauncherIcons
import com.tavrel.captain.device.packages.sha256Of
import com.tavrel.captain.device.push.Notice
import com.tavrel.captain.device.push.PushDevice
import com.tavrel.captain.device.push.SealedFile
import com.tavrel.captain.device.push.SealingKey
import com.tavrel.captain.device.push.withoutAmounts
import java.io.File
import java.security.UnrecoverableKeyException
import javax.crypto.KeyGenerator
import javax.crypto.SecretKey
import kotlin.system.exitProcess
import kotlin.test.assertEquals
import kotlin.test.assertFalse
import kotlin.test.assertNull
import kotlin.test.assertTrue

private class Phone {
  private val folder = File.createTempFile("push", "").apply { delete(); mkdir(); deleteOnExit() }
  val file = File(folder, "push").apply { deleteOnExit() }
  var key: SecretKey? = newKey()
  var push = start()

  fun start() = PushDevice(
    SealedFile(
      file,
      object : SealingKey {
        override fun get() = key ?: throw UnrecoverableKeyException()
        override fun delete() {
          key = newKey()
        }
      },
    ),
  )
  fun newKey(): SecretKey = KeyGenerator.getInstance("AES").apply { init(256) }.generateKey()

  fun bind(binding: String, generation: Int = push.generation) =
    push.bind("installation", "secret", "token", "owner", binding, generation)

  fun receive(binding: String = "now", scope: String = "captain", vararg texts: Pair<String, String>) =
    push.receive(mapOf("app_scope" to scope, "binding_id" to binding, "url" to "/", *texts), now = 5)
}

private class Launcher(vararg on: String, private val offered: List<String> = listOf("default", "ramadan", "eid")) :
  LauncherEntries {
  val shown = on.toMutableSet()
  override fun isOn(icon: String) = icon in shown
  override fun switch(icon: String, on: Boolean) {
    require(icon in offered)
    if (on) shown.add(icon) else shown.remove(icon)
    assertTrue(shown.isNotEmpty(), "The application left the launcher.")
  }
}

private val checks = mapOf(
  "only a message for the binding of the captain signed in here is shown" to {
    val phone = Phone()
    assertNull(phone.receive())
    phone.bind("now")
    assertEquals(Notice("طلبات التوصيل", "وصلك تحديث جديد. اضغط لعرضه."), phone.receive())
    assertNull(phone.receive(binding = "earlier"))
    assertNull(phone.receive(scope = "marketer"))
    phone.push.clear()
    assertNull(phone.receive())
    assertEquals(5, phone.push.state().lastReceivedAt)
  },
  "the captain chooses whether amounts are shown" to {
    val phone = Phone().apply { bind("now") }
    val texts = arrayOf("title" to "دفعة", "body" to "سامر دفع 25,000 ل.س")
    assertEquals(Notice("دفعة", "سامر دفع ••••"), phone.receive(texts = texts))
    phone.push.hideAmounts(false)
    assertEquals(Notice("دفعة", "سامر دفع 25,000 ل.س"), phone.receive(texts = texts))
  },
  "amounts are told from references, times and counts" to {
    val texts = mapOf(
      "إيداع 250000 من سامر" to "إيداع •••• من سامر",
      "المبلغ: 12.5" to "المبلغ: ••••",
      "5 دولار، $7 و8\u00a0USD" to "••••، •••• و••••",
      "دفع ٢٥٬٠٠٠ ليرة." to "دفع ••••.",
      "المطلوب 75 ألف ليرة" to "المطلوب ••••",
      "٧٥ ألفاً، 3 آلاف و١٫٥ مليون ل.س" to "••••، •••• و••••",
      "بين 75-80 ألفًا أو \u200f2\u00a0\u200fملايين، و1.2مليار" to "بين •••• أو \u200f••••، و••••",
      "5 ألفاظ" to "5 ألفاظ",
      "الفرق -1,250.50" to "الفرق -••••",
      "استلمت بـ150,000، المبلغ:150,000 و80,000" to "استلمت بـ••••، المبلغ:•••• و••••",
      "بين 80,000-90,000 أو 1,250,000.50" to "بين ••••-•••• أو ••••",
      "بـ150000، المبلغ:150000 ولـ800" to "بـ••••، المبلغ:•••• ولـ••••",
      "الساعة:10:30، طلب:1250، باب1250" to "الساعة:10:30، طلب:1250، باب1250",
      "الطلب #1250 · طلب 1251 رقم 1252" to "الطلب #1250 · طلب 1251 رقم 1252",
      "PT-000123 يوم 2026-01-15 الساعة 10:30" to "PT-000123 يوم 2026-01-15 الساعة 10:30",
      "وصلك 12 طلبًا" to "وصلك 12 طلبًا",
    )
    for ((text, shown) in texts) assertEquals(shown, withoutAmounts(text))
  },
  "a binding that a sign-out overtook is refused, and the backend is told to drop it" to {
    val phone = Phone()
    val begun = phone.push.generation
    assertTrue(phone.bind("earlier"))
    phone.push.clear()
    assertFalse(phone.bind("late", begun))
    assertNull(phone.push.state().binding)
    assertTrue(phone.push.state().pendingUnbind)
    assertTrue(phone.bind("now"))
    assertFalse(phone.push.state().pendingUnbind)
  },
  "the binding outlives the process, sealed; without its key the phone begins anew" to {
    val phone = Phone().apply { bind("now") }
    assertFalse(phone.file.readBytes().toString(Charsets.ISO_8859_1).contains("secret"))
    phone.push = phone.start()
    assertEquals("secret", phone.push.state().secret)
    phone.key = phone.newKey()
    assertNull(phone.receive())
    assertNull(phone.push.state().id)
    assertTrue(phone.push.flush())
  },
  "a damaged key is replaced, and the phone can be bound again" to {
    val phone = Phone().apply { bind("earlier") }
    phone.key = null
    assertNull(phone.receive("earlier"))
    assertTrue(phone.push.flush())
    assertTrue(phone.bind("now"))
    assertEquals(Notice("طلبات التوصيل", "وصلك تحديث جديد. اضغط لعرضه."), phone.receive())
  },
  "a package is hashed whole, also over several pieces" to {
    val file = File.createTempFile("package", "").apply { deleteOnExit() }
    file.writeBytes(ByteArray(1_000_000) { 'a'.code.toByte() })
    assertEquals("cdc76e5c9914fb9281a1c7e284d73e67f1809a48a497200e046d39ccc7112cd0", sha256Of(file))
  },
  "exactly one icon shows, and none is lost on the way" to {
    val names = listOf("ramadan", "eid", "unknown")
    val launcher = Launcher("default")
    val icons = LauncherIcons(launcher)
    assertEquals("default", icons.current(names))
    for (wanted in listOf("ramadan", "eid", "default")) {
      icons.apply(wanted, names)
      assertEquals(setOf(wanted), launcher.shown)
      assertEquals(wanted, icons.current(names))
    }
    assertTrue(runCatching { icons.apply("unknown", names) }.isFailure)
    assertTrue(runCatching { icons.apply("other", names) }.isFailure)
    assertEquals("default", icons.current(names))
    assertEquals("", LauncherIcons(Launcher("default", "eid")).current(names))
  },
)

/** Prints one line for each check and fails when one of them did. */
fun main() {
  val failures = checks.count { (name, check) ->
    val failure = runCatching(check).exceptionOrNull()
    println(if (failure == null) "✓ $name" else "✗ $name\n${failure.stackTraceToString()}")
    failure != null
  }
  if (failures > 0) exitProcess(1)
}
