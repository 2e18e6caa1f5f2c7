/**
 * Takes a preview update from `checking` through `downloading` to `ready`, and from there to
 * `restarting`. Phases change through `set`, which replaces the state and then calls the
 * listeners, so a `snapshot` taken inside one is already new. The flags set from outside add to
 * what the driver says: either source can report a waiting update or hold back a restart.
 */
export type PreviewPhase = 'idle' | 'checking' | 'current' | 'downloading' | 'ready' | 'restarting' | 'error';

export interface PreviewState {
  phase: PreviewPhase;
  message: string;
}

/** The over-the-air update service, as the controller needs it. */
export interface PreviewDriver {
  enabled(): boolean;
  /** A downloaded update waits to be applied. */
  pending(): boolean;
  check(): Promise<{ isAvailable: boolean; isRollBack: boolean }>;
  fetch(): Promise<{ isNew: boolean; isRollBack: boolean }>;
  /** Restarts the application on the newest update. */
  reload(): Promise<void>;
  /** True while applying must wait. */
  locked?(): boolean;
}

type Listener = () => void;

const READY = 'المعاينة جاهزة؛ احفظ عملك قبل تطبيقها';
/**
 * `ready` counts as busy so that another check cannot replace an update that waits for the
 * captain.
 */
const busyPhases: PreviewPhase[] = ['checking', 'downloading', 'ready', 'restarting'];

/** Checks for a preview update, downloads it and applies it when nothing holds it back. */
export class PreviewController {
  value: PreviewState = { phase: 'idle', message: 'المعاينة محدّثة؛ يمكنك متابعة العمل' };
  readonly listeners = new Set<Listener>();
  pendingUpdate = false;
  locked = false;

  constructor(private readonly driver: PreviewDriver) {}

  readonly snapshot = () => this.value;

  readonly subscribe = (listener: Listener) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /**
   * Only the flag changes and no listener hears of it; the next `check` turns it into `ready`.
   */
  setPending(isPending: boolean) {
    this.pendingUpdate = isPending;
  }

  setLocked(isLocked: boolean) {
    this.locked = isLocked;
  }

  set(phase: PreviewPhase, message: string) {
    this.value = { phase, message };
    for (const listener of this.listeners) listener();
  }

  async check() {
    // Nothing is awaited between this test and `checking`, so a second call made at once stops
    // here.
    if (busyPhases.includes(this.value.phase)) return;
    if (!this.driver.enabled()) return this.set('error', 'الفحص متاح داخل APK المعاينة فقط');
    if (this.isWaiting()) return this.set('ready', READY);
    try {
      this.set('checking', 'جارٍ فحص التعديلات المتوافقة…');
      const found = await this.driver.check();
      if (!found.isAvailable && !found.isRollBack) {
        return this.set('current', 'هذه أحدث معاينة متوافقة مع نسختك');
      }
      this.set('downloading', 'جارٍ تنزيل المعاينة؛ يمكنك متابعة العمل');
      const update = await this.driver.fetch();
      // An empty download is still good when an earlier update waits.
      if (!update.isNew && !update.isRollBack && !this.isWaiting())
        throw new Error('Nothing was downloaded.');
      this.set('ready', READY);
    } catch {
      this.set('error', 'تعذّر جلب المعاينة؛ تحقق من الإنترنت وأعد المحاولة');
    }
  }

  async restart() {
    if (this.value.phase !== 'ready' || this.locked || this.driver.locked?.()) return;
    this.set('restarting', 'جارٍ فتح المعاينة الجديدة…');
    try {
      await this.driver.reload();
    } catch {
      // Back to `ready`, not `error`, because `restart` works from `ready` alone.
      this.set('ready', 'تعذّر إعادة الفتح؛ احفظ عملك وحاول مجدداً');
    }
  }

  private isWaiting() {
    return this.driver.pending() || this.pendingUpdate;
  }
}
