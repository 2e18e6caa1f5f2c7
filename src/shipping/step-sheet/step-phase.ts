/** What the sheet shows. */
export type ShippingSheetStep = 'choose' | 'form' | 'update' | 'confirm';

/** How saving the step stands. */
export type StepPhase = 'idle' | 'saving' | 'error' | 'success';
