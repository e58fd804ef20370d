// The routes themselves are read from the navigators. One that isn't listed here is opened without parameters.
import type { Routes } from '@/banking/navigation/routes';
import type { Android } from './simulator';

export const KADRI = '48704152716';

export const routeParams = (_android: Android): Partial<Routes> => ({
  Statement: { isAccountStatement: true },
});
