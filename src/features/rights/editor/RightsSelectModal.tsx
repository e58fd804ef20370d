/*
 * Offers the permission levels as a radio list and hands the picked one to the caller. A tap
 * changes nothing but the local `chosen` state; `onConfirm` gets the level when the button is
 * pressed, so closing the dialog without it leaves the caller's data as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UserPermission } from '@/core/enumerations';
import { useIsCompany } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { convertRightsToLocalizedString } from '@/features/rights/rightsTexts';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const ids = AutomationIds.limitsAndRights;

/**
 * The rows appear in this order. The last level has no automation id and isn't offered to
 * everybody, see `offered`.
 */
const choices = [
  { level: UserPermission.NONE, automationId: ids.noRight },
  { level: UserPermission.VIEW, automationId: ids.view },
  { level: UserPermission.FULL, automationId: ids.modify },
  { level: UserPermission.CONSOLIDATED_PAYMENT, automationId: undefined },
];

interface Props {
  initial: UserPermission;
  /** The right of an account, not of an agreement. */
  isAccountPermission?: boolean;
  onConfirm: (level: UserPermission) => void;
}

export const RightsSelectModal = ({ initial, isAccountPermission = false, onConfirm }: Props) => {
  const { t } = useTranslation();
  const isCompany = useIsCompany();
  // `initial` is read at the first render alone. To start from another level, the component has to
  // be mounted again.
  const [chosen, setChosen] = useState(initial);
  // Consolidated payment needs both conditions: a company customer gets four rows for an account
  // right but three for an agreement right, and any other customer gets three in either case.
  const offered = choices.filter(
    ({ level }) => level !== UserPermission.CONSOLIDATED_PAYMENT || (isAccountPermission && isCompany),
  );

  return (
    <View style={styles.content}>
      <View role="radiogroup" aria-label={t('settings.limitsAndRights.rights')}>
        {offered.map(({ level, automationId }) => (
          <SelectableListItem
            key={level}
            id={level}
            title={
              <Text {...testID(automationId)}>
                {convertRightsToLocalizedString(level, t, isAccountPermission)}
              </Text>
            }
            isSelected={level === chosen}
            onSelected={setChosen}
          />
        ))}
      </View>
      <PrimaryButton title={t('prompt.confirm')} handleClick={() => onConfirm(chosen)} />
    </View>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.largeBase } });
