/*
 * Shows the person responsible for a loan, with photo and name, and below them a mail and a phone
 * row that start a message or a call. Both rows are the same small component, which disappears
 * when it has no text. The phone number first passes through `managerPhone`, so what is displayed
 * is also what is dialled.
 */
import MailIcon from 'lucide/dist/esm/icons/mail.mjs';
import PhoneIcon from 'lucide/dist/esm/icons/phone.mjs';
import { StyleSheet, View } from 'react-native';
import { ManagerPhoto, managerPhotoAddress } from '@/banking/settings/ManagerPhoto';
import { call, sendMail } from '@/core/links/links';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { managerPhone } from './detailTexts';

/**
 * An empty text renders nothing, so callers can pass a missing address or number as '' without a
 * check of their own.
 */
const Contact = ({
  icon,
  text,
  onPress,
}: {
  icon: IconSource;
  text: string;
  /**
   * Gets the displayed text itself, which is why `sendMail` and `call` can be passed in directly.
   */
  onPress: (text: string) => void;
}) =>
  text ? (
    <Pressable role="link" onPress={() => onPress(text)} style={styles.row}>
      <Icon icon={icon} size={18} tone="interactive" />
      <Text variant="P14Bold" tone="interactive" style={styles.fill}>
        {text}
      </Text>
    </Pressable>
  ) : null;

export const LoanManager = ({
  name,
  phoneNumber,
  email,
}: {
  name: string;
  phoneNumber: string;
  email: string;
}) => {
  const { t } = useTranslation();
  // `managerPhone` returns '' for five characters or fewer, so an extension such as '1234' gives
  // no phone row. '5551234' is shown and called as '+3725551234'.
  return (
    <Paper style={styles.card}>
      <View style={[styles.row, styles.person]}>
        <ManagerPhoto name={name} address={managerPhotoAddress(name.replace(' ', '_'))} />
        <View style={styles.fill}>
          <Text variant="P12" tone="secondary">
            {t('loans.loanManager')}
          </Text>
          <Text variant="P16Bold">{name}</Text>
        </View>
      </View>
      <Contact icon={MailIcon} text={email} onPress={sendMail} />
      <Contact icon={PhoneIcon} text={managerPhone(phoneNumber)} onPress={call} />
    </Paper>
  );
};

/**
 * `row` serves the person's line as well as the two contacts. Its minimum height keeps the
 * contacts large enough to touch, so a change made for one affects the other.
 */
const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.base, paddingBottom: Sizing.spacer.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium, minHeight: MIN_TOUCH_SIZE },
  person: { marginBottom: Sizing.spacer.small },
  fill: { flex: 1 },
});
