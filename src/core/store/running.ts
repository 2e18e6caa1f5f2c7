import { captainStore } from './captain';

// Once for the process, before anything is drawn: the day is on its way while the screens are put together.
captainStore.start();
