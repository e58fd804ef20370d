/*
 * Shows the basic facts of one authority as rows of label and value: the person, their role, the
 * validity and the state. The logic goes by the `state` code, while the reader sees the ready text
 * in `stateTranslation`.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/core/dates';
import type { Authority } from '@/core/store/limitsAndRights';
import { testID } from '@/core/testID';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { LabelValue } from '@/ui/lists/LabelValue';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { roleText } from './rightsTexts';

const ids = AutomationIds.limitsAndRights;

interface Props {
  authority: Authority;
  /** Adds the names, which the overview shows in the row's title. */
  editFlow?: boolean;
}

/**
 * The start date appears only for an active or a revoked authority; in another state its row is
 * left out. The expiry row is always there and shows a dash when no date is set.
 */
export const DetailsBasicInfo = ({ authority, editFlow = false }: Props) => {
  const { t } = useTranslation();
  const { authorized, state, dateOfStart, dateOfExpiry } = authority;
  const isActive = state === 'AUTHORITY_ACTIVE';

  // A plain function and not a component, so its rows belong directly to this view. The `||` at
  // the names turns an empty name into a dash as well as a missing one.
  const row = (label: PlainTextKey, value: string, automationId?: string) => (
    <LabelValue label={t(label)} value={value} valueAutomationId={automationId} style={styles.row} />
  );

  return (
    <View>
      {editFlow ? row('settings.limitsAndRights.firstName', authorized.firstName || '-') : null}
      {editFlow ? row('settings.limitsAndRights.lastName', authorized.lastName || '-') : null}
      {row('settings.limitsAndRights.userRole', roleText(authority, t), ids.userRole)}
      {row('settings.limitsAndRights.idCode', authorized.code, ids.idCode)}
      {isActive || state === 'AUTHORITY_REVOKED'
        ? row('settings.limitsAndRights.validFrom', formatDate(dateOfStart), ids.validFrom)
        : null}
      {row(
        'settings.limitsAndRights.validThru',
        dateOfExpiry ? formatDate(dateOfExpiry) : '-',
        ids.validThru,
      )}
      <LabelValue
        label={t('settings.limitsAndRights.status')}
        style={styles.row}
        value={
          <Text
            variant="L14Bold"
            align="right"
            tone={isActive ? 'success' : 'secondary'}
            {...testID(ids.status)}
          >
            {authority.stateTranslation}
          </Text>
        }
      />
    </View>
  );
};

/**
 * The status row is built without `row`, because its value is a styled text, and shares this
 * padding to line up with the rest.
 */
const styles = StyleSheet.create({ row: { paddingVertical: Sizing.spacer.extraSmall } });
