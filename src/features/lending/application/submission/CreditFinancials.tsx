// A company's last step: its liabilities and its reports.

import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useProfileSelector } from '@/core/store/selectors';
import { trackOrder } from '@/features/lending/analytics';
import { applyAsCompany } from '@/features/lending/application/application.changes';
import type { StepProps } from '@/features/lending/application/applicationState';
import { EuroField, formStyles } from '@/features/lending/fields';
import { reloadOffer } from '@/features/lending/offers/useReturnToCards';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useTranslation } from '@/i18n/useTranslation';
import { pickDocuments } from '@/platform/documentPicker';
import { captureException } from '@/platform/errorReports';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { YellowNotification } from '@/ui/feedback/Notification';
import { ToastStyle } from '@/ui/feedback/Toast';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { Bullet } from '@/ui/text/Bullet';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { areLiabilitiesValid, LIABILITIES_RANGE, toCompanyApplication } from './applicationRecords';
import { type Attachment, addFiles, contentTypeOf, pickOptions, titleOf } from './attachments';
import { CreditCardConfirmationsModal } from './dialogs';

/**
 * Builds its translation keys from the numbers, such as `financialsInfo.1`. `as const` keeps them
 * as the literals 1, 2 and 3 instead of any number, so the keys stay exact. Another bullet needs
 * both a number here and a text.
 */
const CreditFinancialsNotificationContent = () => {
  const { t } = useTranslation();
  return (
    <View style={styles.notice}>
      {([1, 2, 3] as const).map((number) => (
        <Bullet key={number}>{t(`cardsView.ordering.financialsInfo.${number}`)}</Bullet>
      ))}
    </View>
  );
};

/**
 * The title and the details come from the file itself and aren't translation keys, so translating
 * is turned off for both. The remove button's label includes the file's name, to tell the rows
 * apart for a screen reader.
 */
const FileRow = ({ file, onRemove }: { file: Attachment; onRemove: () => void }) => {
  const { t } = useTranslation();
  return (
    <StateWithIcon
      icon={<Icon icon={FileTextIcon} size={20} />}
      bubbleDiameter={40}
      title={titleOf(file)}
      translateTitle={false}
      numberOfTitleLines={1}
      details={contentTypeOf(file)}
      translateDetails={false}
      hideRightIcon
      rightSideElement={
        <IconButton
          icon={XIcon}
          size={20}
          label={`${t('deposits.createDeposit.removeCode')}: ${file.name}`}
          onPress={onRemove}
        />
      }
    />
  );
};

/**
 * Collects the liabilities and the files, then sends the application in two stages: `apply` opens
 * the confirmation dialog, and confirming there runs `submit`, which calls `send`. The entries
 * live in the application's state, so a failed attempt leaves them in place for another.
 */
export const CreditFinancials = ({ state, update, isVirtual }: StepProps) => {
  const profile = useProfileSelector();
  // True from the press until the picker has answered. Meanwhile a second picker can't be opened
  // and the application can't be sent, as the list of files may be about to change.
  const [isChoosing, setChoosing] = useState(false);
  const [isConfirming, setConfirming] = useState(false);
  const { closeAllOpenModals, showToast } = useModalProvider();
  const { showErrorMessage, showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();
  const isValid = areLiabilitiesValid(state.totalLiabilities);

  // Opens the picker and merges its result into the files already attached. `addFiles` decides
  // what is accepted and gives at most one refusal to report.
  const chooseFiles = async () => {
    if (isChoosing) return;
    trackOrder('Choose annual report file button clicked');
    emit(Events.WENT_ON);
    setChoosing(true);
    // The catch reports the error and lets the function go on. Without it a rejected promise would
    // skip the next line, `isChoosing` would stay true, and both choosing and applying would be
    // blocked.
    const picked = await pickDocuments(pickOptions).catch(captureException);
    setChoosing(false);
    // Without a result there is nothing to merge: the attached files stay as they were and the
    // user sees a general error.
    if (!picked) return showTechnicalError();
    const { files, refusal } = addFiles(state.files, picked);
    // Done before the refusal is looked at, so the list that `addFiles` returns is kept even when
    // there is also something to complain about.
    update({ files });
    // An unreadable file gets the general technical error. Other refusals become the last part of
    // a translation key under `financialsErrors`, so a new kind of refusal needs its own text
    // there.
    if (refusal === 'unreadable') showTechnicalError();
    else if (refusal) showErrorMessage(t(`cardsView.ordering.financialsErrors.${refusal}`));
  };

  // Runs after the user has confirmed the conditions. The outcome is returned in both cases, so
  // that `useAction` learns how the sending ended.
  const send = async (bank: Bank) => {
    trackOrder('Confirm business credit card conditions button clicked');
    // The dialog closes before the request starts. From then on the progress is shown by the
    // step's own button, through `submit.isRunning`.
    setConfirming(false);
    const outcome = await bank.change(applyAsCompany, {
      variables: { legalEntityCreditCardApplication: toCompanyApplication(state, { profile, isVirtual }) },
      select: (data) => data.insertLegalEntityCreditCardApplication,
      // Doesn't look at the response: whatever data comes back, the effect is given as accepted.
      effectOf: () => 'accepted',
    });
    // Also after a failure: the application may have arrived although its response didn't.
    reloadOffer();
    if (!outcome.ok) {
      // Whoever has left the application may have sent it all the same.
      if (outcome.error.kind !== 'dropped') trackOrder('Failed to send business credit card application');
      // Returning here keeps the application open with its entries, since the closing and the
      // success message below are skipped.
      return outcome;
    }
    trackOrder('Business credit card application sent successfully');
    // The modals are closed first and the toast follows, so it appears over the screen the user
    // returns to. The toast isn't awaited: the action ends without waiting for it.
    closeAllOpenModals();
    void showToast(t('cardsView.ordering.legalCreditCardOrderSuccess'), ToastStyle.SUCCESS);
    return outcome;
  };

  const submit = useAction(send, { name: t('cardsView.ordering.offerModalTitle') });

  useSheetLock(submit.isRunning);

  // Leaves out `submit.isRunning`, which the button shows as loading instead of disabled. `apply`
  // therefore checks for it separately.
  const canApply = isValid && !isChoosing;

  // Called by the button and also by Enter in the liabilities field. Enter isn't stopped by the
  // button being disabled, so the conditions are checked again here. Nothing is sent yet; this
  // just opens the confirmation.
  const apply = () => {
    if (!canApply || submit.isRunning) return;
    trackOrder('Apply business credit card button clicked');
    setConfirming(true);
  };

  // Closes the dialog and leaves the liabilities and files alone, so the user can correct them and
  // apply again.
  const cancel = () => {
    trackOrder('Cancel business credit card conditions button clicked');
    setConfirming(false);
  };

  // A file is removed by identity, not by name: the filter drops the very object whose row was
  // pressed. Adding files is disabled while the application is being sent, as the request has
  // already been built from the state.
  return (
    <StepLayout
      step={3}
      title={t('cardsView.ordering.financialsTitle')}
      footer={
        <PrimaryButton
          title={t('cardsView.ordering.submit')}
          disabled={!canApply}
          loading={submit.isRunning}
          handleClick={apply}
        />
      }
    >
      <View style={formStyles.fields}>
        <EuroField
          label={t('cardsView.ordering.creditLiabilities')}
          wrapsLabel
          value={state.totalLiabilities}
          onSubmit={apply}
          onChange={(totalLiabilities) => update({ totalLiabilities })}
          error={
            !isValid &&
            t(
              'ovCard.creditAmount.invalidValue',
              rangeValues(LIABILITIES_RANGE.min, LIABILITIES_RANGE.max, systemCurrency),
            )
          }
        />
        <YellowNotification text={<CreditFinancialsNotificationContent />} />
        {state.files.map((file) => (
          <FileRow
            key={file.name}
            file={file}
            onRemove={() => update({ files: state.files.filter((other) => other !== file) })}
          />
        ))}
        <View>
          <SectionHeader
            title={t('cardsView.ordering.financialsAddFile')}
            action={{
              title: t('cardsView.ordering.addNewDocument'),
              onPress: chooseFiles,
              disabled: submit.isRunning,
            }}
          />
          <Text variant="P12" tone="secondary" style={styles.hint}>
            {t('cardsView.ordering.financialsAddFileInfo')}
          </Text>
        </View>
      </View>
      <CreditCardConfirmationsModal
        visible={isConfirming}
        loading={submit.isRunning}
        onConfirm={submit.run}
        onCancel={cancel}
      />
    </StepLayout>
  );
};

/**
 * `flex: 1` lets the bullets take the width that is left in the notification, so long texts wrap
 * inside it.
 */
const styles = StyleSheet.create({
  hint: { marginHorizontal: Sizing.spacer.small },
  notice: { flex: 1, gap: Sizing.spacer.small, marginLeft: Sizing.spacer.small },
});
