import type { Plug } from '@/contract/plug';

export const plug: Plug = {};
