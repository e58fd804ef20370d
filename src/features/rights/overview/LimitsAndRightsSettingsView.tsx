/*
 * Lists the authorities of the profile in two groups, those in force and those that are pending,
 * and starts adding, editing and revoking them. The query's data is ordered once and then split,
 * so both groups keep that order. Each row unfolds into the details, whose buttons come back to
 * the handlers here: adding and editing navigate to other screens, while revoking runs in place
 * and locks the back button and the actions until it is done.
 */
import ClockIcon from 'lucide/dist/esm/icons/clock.mjs';
import UserIcon from 'lucide/dist/esm/icons/user.mjs';
import { type ReactNode, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatDate, nowInModelFormat } from '@/core/dates';
import { Events, emit } from '@/core/events';
import type { Authority } from '@/core/store/limitsAndRights';
import { useProfileSelector } from '@/core/store/selectors';
import { isCurrent, isPending, reOrderAuthoritiesArray } from '@/features/rights/authorityRules';
import { useRevokeAuthority } from '@/features/rights/change/useRevokeAuthority';
import { roleText } from '@/features/rights/rightsTexts';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { AddButton } from '@/ui/buttons/AddButton';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { RowGuard } from '@/ui/lists/RowGuard';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { LimitsAndRightsDetails } from './LimitsAndRightsDetails';
import { useListedAuthorities } from './useListedAuthorities';

const ids = AutomationIds.limitsAndRights;

/**
 * The title takes the free width and pushes a button given as `children` to the end of the row.
 */
const GroupTitle = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.groupTitle}>
    <Text role="heading" aria-level={2} variant="P16Bold" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

export const LimitsAndRightsSettingsView = ({ navigation }: ScreenProps<'LimitsAndRightsOverview'>) => {
  const { t } = useTranslation();
  const { customerName, customerType } = useProfileSelector();
  const scrollRef = useRef<ScrollViewInstance>(null);
  // Pending authorities are drawn last, so scrolling to the end brings them into view. Nothing
  // happens if the scroll view isn't mounted at that moment.
  const query = useListedAuthorities(() => scrollRef.current?.scrollToEnd());
  const { run: revoke, isRunning } = useRevokeAuthority();

  // Until there is data the list is empty, and so are both groups.
  const ordered = reOrderAuthoritiesArray(query.data ?? [], customerType);
  const current = ordered.filter(isCurrent);
  const pending = ordered.filter(isPending);
  // Counts both groups together: one current and one pending authority make two rows, and neither
  // starts open.
  const isSingle = current.length + pending.length === 1;

  // Goes back first and then asks for the profile settings sheet, so that the sheet is requested
  // after this screen has been told to close.
  const onLeave = () => {
    navigation.goBack();
    emit(Events.OPEN_PROFILE_SETTINGS_SHEET);
  };

  const onAddNew = () => {
    track('Add new authority button clicked');
    navigation.navigate('LimitsAndRightsCreate');
  };

  const onEdit = ({ authorityId }: Authority) => {
    track('Modify authority button clicked');
    navigation.navigate('LimitsAndRightsEdit', { authorityId });
  };

  // The kind of revocation depends on the whole list. A current authority is revoked. A pending
  // one is withdrawn, as "withdraw" if the same person, found by code, also has a current
  // authority, and as "withdrawNew" if this is all they have. The promise isn't awaited, as
  // `isRunning` tells the progress.
  const onRevoke = (authority: Authority) => {
    const { code } = authority.authorized;
    const hasRights = current.some(({ authorized }) => authorized.code === code);
    void revoke(authority, isCurrent(authority) ? 'revoke' : hasRights ? 'withdraw' : 'withdrawNew');
  };

  const renderRow = (authority: Authority) => {
    // A sole current authority stays unfolded and has no arrow. A sole pending one starts open
    // too, but keeps its arrow.
    const isFixed = isSingle && isCurrent(authority);
    // Both dates have to be in the model format for this comparison to hold. The start date is
    // shown just for a current authority that begins later.
    const startsLater = isCurrent(authority) && authority.dateOfStart > nowInModelFormat();
    // The key includes `isSingle`: when a second row appears, "7/true" becomes "7/false", and
    // React mounts the row anew instead of keeping the state it had as the sole one.
    return (
      <RowGuard key={`${authority.authorityId}/${isSingle}`}>
        <AccordionButton
          title={authority.authorized.name}
          titleTextAutomationId={ids.user}
          smallDetails={roleText(authority, t)}
          extraDetails={
            startsLater
              ? `${t('settings.limitsAndRights.validFrom')} ${formatDate(authority.dateOfStart)}`
              : undefined
          }
          extraDetailsAutomationId={ids.validFrom}
          icon={<Icon icon={isPending(authority) ? ClockIcon : UserIcon} />}
          isOpen={isSingle}
          showRightIcon={!isFixed}
          withPressableWrapper={isFixed}
          details={
            <LimitsAndRightsDetails
              authority={authority}
              isBusy={isRunning || query.loading}
              onEdit={() => onEdit(authority)}
              onRevoke={() => onRevoke(authority)}
            />
          }
        />
      </RowGuard>
    );
  };

  // The right to add is read from the first authority, so an empty list offers no button. The add
  // title is made with an empty step, and `trim` removes the space that this can leave at its
  // ends. The first heading is there even without current authorities, as it carries the add
  // button, while the second needs a pending one.
  return (
    <Screen
      title={t('settings.limitsAndRights.title')}
      details={customerName}
      onLeave={onLeave}
      backDisabled={isRunning}
      scrollRef={scrollRef}
      automationId={ids.limitsAndRightsScreen}
    >
      <QueryView query={query}>
        {([first]) => (
          <View style={styles.list}>
            <GroupTitle title={t('settings.limitsAndRights.activeRightsAndLimits')}>
              {first?.canAddAuthority ? (
                <AddButton
                  title={t('settings.limitsAndRights.addNew', { step: '' }).trim()}
                  onPress={onAddNew}
                  disabled={isRunning}
                  automationId={ids.addNewBtn}
                />
              ) : null}
            </GroupTitle>
            {current.map(renderRow)}
            {pending.length > 0 ? (
              <GroupTitle title={t('settings.limitsAndRights.waitingRightsAndLimits')} />
            ) : null}
            {pending.map(renderRow)}
          </View>
        )}
      </QueryView>
    </Screen>
  );
};

/**
 * The minimum height keeps a heading without a button as tall as a touch target, so both groups
 * line up alike.
 */
const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.small },
  groupTitle: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: Sizing.spacer.small,
  },
  title: { flex: 1 },
});
