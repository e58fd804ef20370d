/*
 * Tells whether the customer of the current profile is a company.
 */
import { CustomerType } from '@/core/enumerations';
import { useProfileSelector } from '@/core/store/selectors';

export const useIsCompany = () => useProfileSelector().customerType === CustomerType.COMPANY;
