import { requireOptionalNativeModule } from 'expo';

/** Keeps failures that end the application; not every build has it. Any of its operations may fail. */
export interface OlvessaDiagnostics {
  deviceInfo(): { model: string; os: string };
  persist(record: string): void;
  context(route: string, operation: string): void;
}

export const nativeDiagnostics = requireOptionalNativeModule<OlvessaDiagnostics>('OlvessaDiagnostics');
