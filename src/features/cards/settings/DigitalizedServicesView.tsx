// The wallets and services that hold a token of a card.

import StoreIcon from 'lucide/dist/esm/icons/store.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import type { ReactNode } from 'react';
import type { ScreenProps } from '@/banking/navigation/routes';
import { isUnreadable } from '@/banking/unreadable';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { capitalizeFirstLetter, formatInitials } from '@/core/names';
import type { PaymentCard } from '@/core/store/cardRecords';
import {
  GetCardWalletInfoDocument,
  type GetCardWalletInfoQuery,
} from '@/features/cards/cardActions.generated';
import { useTranslation } from '@/i18n/useTranslation';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { ApplePayMark, GooglePayMark } from '@/ui/icons/walletMarks';
import { Paper } from '@/ui/layout/Paper';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { CardScreen } from './CardScreen';

/**
 * One entry of the query's list, taken from the generated type so that it follows the query's
 * fields.
 */
type Token = NonNullable<GetCardWalletInfoQuery['getCardWalletInfo']>[number];

/**
 * Suspended tokens stay in the list beside active ones. A token with another status, or with none,
 * is dropped before the list is divided.
 */
const isListed = ({ tokenStatus }: Token) => tokenStatus === 'ACTIVE' || tokenStatus === 'SUSPENDED';

/**
 * The keys are compared exactly, capitals included, with the wallet name that the bank sends. A
 * name without an entry gets the general wallet icon.
 */
const walletIcons = new Map([
  ['APPLE PAY', ApplePayMark],
  ['GOOGLE', GooglePayMark],
]);

/**
 * Names from the bank are finished text, not translation keys, and these rows lead nowhere, so
 * they have no icon on the right.
 */
const plainRow = { translateTitle: false, translateDetails: false, hideRightIcon: true };

const WalletRow = ({ token }: { token: Token }) => {
  const { t } = useTranslation();
  const name = token.walletName ?? '';
  // Ignores case: "APPLE PAY" contains "apple", so the title is the translated one for Apple. A
  // name with neither word in it is shown as it came.
  const platform = ['Apple', 'Google'].find((known) => name.toLowerCase().includes(known.toLowerCase()));
  // A type "PHONE" and a name "Work" become "Phone • Work". Empty parts are filtered out below, so
  // a missing name leaves no stray bullet.
  const device = [capitalizeFirstLetter(token.deviceType?.toLowerCase() ?? ''), token.deviceName];
  return (
    <StateWithIcon
      {...plainRow}
      title={platform ? t('cardsView.activation.limits.walletTitle', { platform }) : name}
      details={device.filter(Boolean).join(' • ')}
      icon={<Icon icon={walletIcons.get(name) ?? WalletIcon} />}
    />
  );
};

/**
 * Shows initials where a wallet has its icon. They are hidden from screen readers, because the
 * title already gives the full name.
 */
const ServiceRow = ({ token: { walletName } }: { token: Token }) => (
  <StateWithIcon
    {...plainRow}
    title={walletName ?? ''}
    icon={
      <Text aria-hidden variant="P16Bold" tone="interactive">
        {formatInitials(walletName, true)}
      </Text>
    }
  />
);

/**
 * The children have to be an array, since its length decides between the list and the empty
 * notice.
 */
interface SectionProps {
  title: string;
  empty: { icon: IconSource; title: string };
  children: ReactNode[];
}

const Section = ({ title, empty, children }: SectionProps) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    {children.length > 0 ? <Paper>{children}</Paper> : <NoDataBlock {...empty} />}
  </>
);

/**
 * Fills both sections from one query. A token with a device type belongs to a wallet; one whose
 * device type is null belongs to a service.
 */
const Tokens = ({ card: { cardNumber, permissions } }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  const query = useBankQuery(GetCardWalletInfoDocument, {
    variables: { cardNumber },
    // An unreadable device type would look like null and turn a wallet into a service, and an
    // unreadable status would hide a token. In either case the result is undefined, not a
    // misleading list. A missing list without such an error counts as empty.
    select: (data, errors) =>
      isUnreadable(errors, 'deviceType', 'tokenStatus')
        ? undefined
        : (data.getCardWalletInfo ?? []).filter(isListed),
  });

  // Without the permission for merchant information the whole services section is left out,
  // including its empty notice.
  return (
    <>
      <Text variant="P14" tone="secondary">
        {t('cardsView.settings.digitalizedServices.view.digitalizedDescription')}
      </Text>
      <QueryView query={query}>
        {(tokens) => (
          <>
            <Section
              title={t('cardsView.settings.digitalizedServices.view.walletTitle')}
              empty={{ icon: WalletIcon, title: t('cardsView.settings.digitalizedServices.view.noWallets') }}
            >
              {tokens
                .filter(({ deviceType }) => deviceType !== null)
                .map((token) => (
                  <WalletRow key={token.token} token={token} />
                ))}
            </Section>
            {permissions.canViewMerchantInfo ? (
              <Section
                title={t('cardsView.settings.digitalizedServices.view.servicesTitle')}
                empty={{
                  icon: StoreIcon,
                  title: t('cardsView.settings.digitalizedServices.view.noServices'),
                }}
              >
                {tokens
                  .filter(({ deviceType }) => deviceType === null)
                  .map((token) => (
                    <ServiceRow key={token.token} token={token} />
                  ))}
              </Section>
            ) : null}
          </>
        )}
      </QueryView>
    </>
  );
};

/**
 * `Tokens` mounts only for a card that was found, so no query goes out before that.
 */
export const DigitalizedServicesView = ({ route }: ScreenProps<'DigitalizedServices'>) => (
  <CardScreen title="cardsView.settings.digitalizedServices.title" cardNumber={route.params?.cardNumber}>
    {(card) => <Tokens card={card} />}
  </CardScreen>
);
