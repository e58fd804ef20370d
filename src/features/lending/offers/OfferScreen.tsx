import type { ComponentProps } from 'react';
import { UserPermission } from '@/core/enumerations';
import { usePermissionsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Screen } from '@/ui/layout/Screen';
import { useBusinessPrefix, useTerminateCCOffer } from './useOfferActions';

type Props = ComponentProps<typeof Screen> & {
  applicationId: string;
  /** The primary button. Both buttons are for whoever may decide. */
  action?: Pick<
    ComponentProps<typeof PrimaryButton>,
    'title' | 'handleClick' | 'disabled' | 'incomplete' | 'loading'
  >;
  /** Shows Cancel without it. */
  declinesOnly?: boolean;
  /** Replaces the analytics action of Cancel. */
  cancelAction?: string;
};

/** A screen whose Cancel declines the offer. While either button's action runs, the other and Back are disabled. */
export const OfferScreen = ({ applicationId, action, declinesOnly, cancelAction, ...screen }: Props) => {
  const terminate = useTerminateCCOffer(applicationId);
  const business = useBusinessPrefix();
  const mayDecide = usePermissionsSelector().loanAgreement === UserPermission.FULL;
  const { t } = useTranslation();
  const isBusy = terminate.isRunning || action?.loading;

  return (
    <Screen
      {...screen}
      backDisabled={isBusy}
      footer={
        mayDecide &&
        (action || declinesOnly) && (
          <>
            {action ? <PrimaryButton {...action} disabled={action.disabled || terminate.isRunning} /> : null}
            <TransparentButton
              title={t('prompt.cancel')}
              disabled={isBusy}
              handleClick={() =>
                terminate.run(cancelAction ?? `Cancel ${business}credit card agreement button clicked`)
              }
            />
          </>
        )
      }
    />
  );
};
