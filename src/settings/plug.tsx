/*
 * Joins the preferences screens and the notification sheets into one plug.
 */
import type { Plug } from '@/contract/plug';
import { notificationSheets } from './notifications/plug';
import { preferencesScreens } from './preferences/plug';

export const plug: Plug = { screens: preferencesScreens, sheets: notificationSheets };
