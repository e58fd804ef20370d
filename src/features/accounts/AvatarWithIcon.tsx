// Who or what a booking was with: a name's initials, or an icon for everything that isn't a payment.

import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import StoreIcon from 'lucide/dist/esm/icons/store.mjs';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/shapes/Avatar';
import { Text } from '@/ui/text/Text';
import { fwc } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { getAvatarIcon, getWalletIcon, isDonation } from './bookingIcons';
import { isSavingsDeposit, type StatementRecord, StatementRowType } from './statement/statementRows';

interface Props {
  type: StatementRowType;
  payment: StatementRecord;
  /** The booking belongs to the loyalty card. */
  isOv?: boolean;
}

const getIcon = ({ type, payment, isOv }: Props): IconSource | undefined => {
  if (isOv) return StoreIcon;
  if (type === StatementRowType.CardPayment || isDonation(payment)) return getWalletIcon(payment);
  return getAvatarIcon(type) ?? (payment.beneficiaryName ? undefined : ArrowRightLeftIcon);
};

export const AvatarWithIcon = (props: Props) => {
  const { backgroundInteractiveLight, textWhiteToWhite: colour } = useTheme().colorThemeTokens;
  const letters = [Typography.label.L13Bold, { color: colour }];
  if (isSavingsDeposit(props.payment)) {
    return (
      <Avatar size={fwc(38)}>
        <Text aria-hidden variant="L13Bold" style={{ color: colour }}>
          H
        </Text>
      </Avatar>
    );
  }
  const icon = getIcon(props);
  // A wallet's mark would read as an initial on the same ground.
  if (icon)
    return (
      <Avatar size={fwc(38)} color={backgroundInteractiveLight}>
        <Icon icon={icon} size={20} tone="interactive" />
      </Avatar>
    );
  return <Avatar size={fwc(38)} name={props.payment.beneficiaryName ?? undefined} style={letters} />;
};
