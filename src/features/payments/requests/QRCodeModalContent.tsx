/*
 * Creates a request to pay as soon as it is mounted and shows a loader, then either the error with
 * a retry or the QR code of the request's link. The hash in the outcome feeds both the code and
 * the share button, so sharing needs no further call to the bank. The parent is told of a success
 * through `onCreated`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { encode } from 'uqr';
import { useAction } from '@/banking/requests/useAction';
import type { Outcome } from '@/core/graphql/request';
import { formatMoney } from '@/core/money/amount';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Path, Svg } from '@/platform/svg';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { createRequestToPay, nameOfRequest, toRequestLink } from './createRequest';

const SIDE = 184;

/** One path: separate squares would show seams between them. Black on white in both themes, for scanners. */
const LinkQRCode = ({ link, label }: { link: string; label: string }) => {
  // No border is encoded, as the padding of the white tile leaves the light margin around the
  // code.
  const { data, size } = encode(link, { ecc: 'M', border: 0 });
  // Each dark module becomes a unit square: the one in column 3 of row 2 gives `M3 2h1v1h-1z`. The
  // viewBox counts in modules too, so the path scales to SIDE whatever the length of the link.
  const modules = data
    .flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
    .join('');
  return (
    <View role="img" aria-label={label} style={styles.tile} {...testID(AutomationIds.moneyRequest.qr)}>
      <Svg width={SIDE} height={SIDE} viewBox={`0 0 ${size} ${size}`} aria-hidden>
        <Path d={modules} fill="#000000" />
      </Svg>
    </View>
  );
};

interface Props {
  request: PaymentOrder;
  onCreated: () => void;
  handleShare: (hash: string) => void;
}

export const QRCodeModalContent = ({ request, onCreated, handleShare }: Props) => {
  const { t } = useTranslation();
  // Undefined while the request is being created.
  const [outcome, setOutcome] = useState<Outcome<string>>();

  // `showError` is off because the failure is shown in place of the code, with a retry.
  const creation = useAction((bank) => createRequestToPay(bank, request), {
    name: nameOfRequest(request, t),
    showError: false,
  });

  const create = async () => {
    // Clearing the old outcome brings the loader back during a retry.
    setOutcome(undefined);
    const created = await creation.run();
    setOutcome(created);
    if (created.ok) onCreated();
  };
  const onOpened = useEffectEvent(create);
  // Runs once per mount, so opening the dialog again creates another request.
  useEffect(() => void onOpened(), []);

  if (!outcome) return <CustomLoader style={styles.loader} />;
  if (!outcome.ok) return <LoadingFailed message={outcome.error.message} onRetry={create} />;
  return (
    <View style={styles.content}>
      <LinkQRCode link={toRequestLink(outcome.data)} label={t('askForPaymentButton.title')} />
      <View>
        <Text variant="P26Bold" align="center">
          {formatMoney(request.amount)}
        </Text>
        <Text align="center">{request.beneficiaryName}</Text>
        <Text variant="L13" tone="secondary" align="center">
          {request.beneficiaryAccount.accountNumber}
        </Text>
        <Text variant="L13" tone="secondary" align="center">
          {request.description}
        </Text>
      </View>
      <PrimaryButton
        title={t('askForPaymentButton.shareShort')}
        handleClick={() => handleShare(outcome.data)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.base },
  tile: {
    alignSelf: 'center',
    padding: Sizing.spacer.base + Sizing.spacer.macro,
    borderRadius: Sizing.borderRadius.base,
    backgroundColor: '#FFFFFF',
  },
  loader: { alignSelf: 'center', width: 100, height: 100 },
});
