package expo.modules.kotlin.modules

import expo.modules.kotlin.AppContext
import expo.modules.kotlin.Promise

class ModuleDefinitionData

abstract class Module {
  val appContext: AppContext = TODO()
  abstract fun definition(): ModuleDefinitionData
}

@Suppress("FunctionName")
inline fun Module.ModuleDefinition(crossinline block: ModuleDefinitionBuilder.() -> Unit): ModuleDefinitionData = TODO()

@Suppress("FunctionName", "UNUSED_PARAMETER")
class ModuleDefinitionBuilder {
  fun Name(name: String): Unit = TODO()

  @JvmName("FunctionWithoutArgs")
  inline fun Function(name: String, crossinline body: () -> Any?): Unit = TODO()
  inline fun <reified R> Function(name: String, crossinline body: () -> R): Unit = TODO()
  inline fun <reified R, reified P0> Function(name: String, crossinline body: (P0) -> R): Unit = TODO()
  inline fun <reified R, reified P0, reified P1> Function(name: String, crossinline body: (P0, P1) -> R): Unit = TODO()

  @JvmName("AsyncFunctionWithoutArgs")
  inline fun AsyncFunction(name: String, crossinline body: () -> Any?): Unit = TODO()
  inline fun <reified R> AsyncFunction(name: String, crossinline body: () -> R): Unit = TODO()
  inline fun <reified R, reified P0> AsyncFunction(name: String, crossinline body: (P0) -> R): Unit = TODO()
  inline fun <reified R, reified P0, reified P1, reified P2, reified P3> AsyncFunction(
    name: String,
    crossinline body: (P0, P1, P2, P3) -> R,
  ): Unit = TODO()
  inline fun <reified R, reified P0, reified P1, reified P2, reified P3, reified P4, reified P5, reified P6> AsyncFunction(
    name: String,
    crossinline body: (P0, P1, P2, P3, P4, P5, P6) -> R,
  ): Unit = TODO()

  @JvmName("AsyncFunctionWithPromise")
  inline fun <reified R, reified P0, reified P1, reified P2, reified P3, reified P4, reified P5> AsyncFunction(
    name: String,
    crossinline body: (P0, P1, P2, P3, P4, P5, Promise) -> R,
  ): Unit = TODO()
}
