import { type Feature, linkTo } from '@/banking/navigation/routes';
import { t } from '@/i18n/i18n';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';

type Params = {
  Partners: { fromSettingsPane?: boolean } | undefined;
  Charity: { fromSettingsPane?: boolean; refreshAgreements?: boolean } | undefined;
  CharityDetails: object | undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const marketing: Feature<Params> = {
  screens: {
    Partners: () => <ServiceNotAvailableScreen title={t('partners.title')} />,
    Charity: ServiceNotAvailableScreen,
    CharityDetails: ServiceNotAvailableScreen,
  },
  links: {
    Partners: linkTo('Partners'),
    Charity: linkTo('Charity'),
  },
};
