// A collapsible promotion-code field. The parent owns and validates the code.
import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronUpIcon from 'lucide/dist/esm/icons/chevron-up.mjs';
import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { WithFieldError } from './FieldError';
import { FormInput } from './FormInput';

/**
 * The parent holds all the state. The parts below show these props and report back through the
 * callbacks.
 */
interface Props {
  /**
   * Kept as typed, surrounding spaces included: trimming below only tests whether anything is
   * there.
   */
  campaignCode: string;
  /** The parent has accepted the code. */
  hasActiveCampaign: boolean;
  /**
   * Decides alone whether the input shows, also beside an accepted code.
   */
  campaignCodeOpen: boolean;
  /** Why the code was refused. */
  error?: string;
  /** The code is being checked. */
  loading?: boolean;
  setCampaignCode: (code: string) => void;
  setCampaignCodeOpen: (isOpen: boolean) => void;
  /**
   * Gets no argument, so the parent checks the `campaignCode` that it holds at that moment.
   */
  checkCampaignCode: () => void;
  onRemoveCode: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Caps what can be typed into the field. It says nothing about whether a code is valid.
 */
const LONGEST_CODE = 50;

/**
 * The accepted code with a button to remove it. The code takes the free width (`fill`), which
 * pushes the button to the right end.
 */
const ActiveCampaign = ({ campaignCode, onRemoveCode }: Props) => {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Icon icon={CircleCheckIcon} size={20} tone="success" />
      <Text variant="P14Bold" style={styles.fill}>
        {campaignCode}
      </Text>
      <Pressable role="button" onPress={onRemoveCode} style={styles.row}>
        <Text variant="P14Bold" tone="interactive">
          {t('deposits.createDeposit.removeCode')}
        </Text>
        <Icon icon={XIcon} size={16} tone="interactive" />
      </Pressable>
    </View>
  );
};

/**
 * The input and its button sit in one `WithFieldError`, so the message appears below the whole
 * row, while `FormInput` learns of the error through context and colours its border. Enter and the
 * button share one condition: for "  " the trimmed text is empty, so Enter does nothing and the
 * button is disabled. `hasDismissActive` keeps the clear cross beside a code after the field is
 * left.
 */
const Campaign = ({ campaignCode, error, loading, setCampaignCode, checkCampaignCode }: Props) => {
  const { t } = useTranslation();
  return (
    <WithFieldError error={error}>
      <View style={styles.row}>
        <FormInput
          label={t('deposits.createDeposit.discountCode')}
          value={campaignCode}
          onChange={setCampaignCode}
          maxLength={LONGEST_CODE}
          onSubmit={campaignCode.trim() ? checkCampaignCode : undefined}
          hasDismissActive
          style={styles.fill}
        />
        <SecondaryButton
          title={t('deposits.createDeposit.useCode')}
          disabled={!campaignCode.trim() || loading}
          handleClick={checkCampaignCode}
          style={styles.apply}
        />
      </View>
    </WithFieldError>
  );
};

/**
 * An accepted code replaces the toggle, so from then on nothing here calls `setCampaignCodeOpen`:
 * closing an input that is still open is up to the parent. The toggle reports the opposite of the
 * current prop and changes only once the parent passes the new value back.
 */
export const CampaignCode = (props: Props) => {
  const { hasActiveCampaign, campaignCodeOpen, setCampaignCodeOpen, style } = props;
  const { t } = useTranslation();
  return (
    <View style={style}>
      {hasActiveCampaign ? (
        <ActiveCampaign {...props} />
      ) : (
        <Pressable
          role="button"
          aria-expanded={campaignCodeOpen}
          onPress={() => setCampaignCodeOpen(!campaignCodeOpen)}
          style={styles.row}
        >
          <Text variant="P14Bold">{t('deposits.createDeposit.haveCampaignCode')}</Text>
          <Icon icon={campaignCodeOpen ? ChevronUpIcon : ChevronDownIcon} size={18} />
        </Pressable>
      )}
      {campaignCodeOpen ? <Campaign {...props} /> : null}
    </View>
  );
};

/**
 * `row` is shared by the toggle, the remove button and the input's row, so its minimum height
 * keeps all three large enough to touch. `width: 'auto'` lets the apply button take its title's
 * width and leave the rest to the input.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small, minHeight: MIN_TOUCH_SIZE },
  fill: { flex: 1 },
  apply: { width: 'auto', paddingHorizontal: Sizing.spacer.base },
});
