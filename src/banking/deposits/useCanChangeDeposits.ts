/*
 * Tells whether deposits may be changed: FULL permission is required, and any lesser one gives
 * false.
 */
import { UserPermission } from '@/core/enumerations';
import { usePermissionsSelector } from '@/core/store/selectors';

export const useCanChangeDeposits = () => usePermissionsSelector().depositAgreement === UserPermission.FULL;
