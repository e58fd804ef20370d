/*
 * Hands both requests to the browser phone's settings; as the functions are async, an error thrown
 * there becomes a rejection.
 */
import { openPermissionsPage, openSecurityPage } from './browserPhone/settings';

export const openApplicationSettings = async (): Promise<void> => openPermissionsPage();

export const openSecuritySettings = async (): Promise<void> => openSecurityPage();
