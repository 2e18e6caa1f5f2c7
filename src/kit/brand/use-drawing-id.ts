import { useId } from 'react';

/** Begins the names of a drawing's gradients and clips, so that several drawings never share them. */
export const useDrawingId = () => useId().replace(/[^a-z\d]/gi, '');
