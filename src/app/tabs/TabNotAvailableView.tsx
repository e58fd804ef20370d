/*
 * Fills the ordinary tab frame with a notice that the service is unavailable, headed by the
 * translated title for the route's name.
 */
import { TabFrame } from '@/app/header/TabFrame';
import { useTranslation } from '@/i18n/useTranslation';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';

/**
 * Props takes the permitted route names from these keys, so adding a tab here widens the type.
 */
const titles = {
  Payments: 'tabNavigation.payments',
  Cards: 'tabNavigation.cards',
  Loans: 'tabNavigation.loans',
  More: 'tabNavigation.deposits',
} as const;

type Props = { route: { name: keyof typeof titles } };

/** A tab whose feature this version of the application doesn't have. */
export const TabNotAvailableView = ({ route }: Props) => {
  const { t } = useTranslation();
  return (
    <TabFrame details={t(titles[route.name])}>
      <ServiceNotAvailableView />
    </TabFrame>
  );
};
