import type { PreviewOperations } from './preview-operations';

/** A view of `operations` whose every call is counted while it runs. */
export function guardPreviewApi<Operations extends object>(
  operations: Operations,
  counter: PreviewOperations,
): Operations {
  return new Proxy(operations, {
    get(target, name) {
      const value: unknown = Reflect.get(target, name);
      if (typeof value !== 'function') return value;
      return (...given: unknown[]) => counter.run(() => Reflect.apply(value, target, given));
    },
  });
}
