/*
 * Collects the name and personal code of a new person and has the bank check them. The exported
 * view lets the form appear only if the loaded authorities permit an addition. What is typed stays
 * in the form's own state; the record that the bank returns goes to the store, where the later
 * steps read and edit it.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { useAction } from '@/banking/requests/useAction';
import { checkIdentityCode } from '@/core/validation/personalCode';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { checkAuthorisedCustomer, useAuthorities } from '@/features/rights/authorityApi';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { FieldError } from '@/ui/form/FieldError';
import { FormField } from '@/ui/form/FormField';
import { PersonalCodeField } from '@/ui/form/PersonalCodeField';
import { useMissing } from '@/ui/form/useMissing';
import { AddStep } from './AddStep';
import { forgetNewAuthority, identifyNewAuthority } from './newAuthority';

const ids = AutomationIds.limitsAndRights;
const NAME_LENGTH = 50;

const IdentityForm = ({ navigation }: ScreenProps<'LimitsAndRightsCreate'>) => {
  const { t } = useTranslation();
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');
  const [code, setCode] = useState('');
  // The code as it was when its field last lost focus. While the present code is the same, its
  // format error shows; after further typing the field goes back to the error that `useMissing`
  // gives.
  const [checkedCode, setCheckedCode] = useState<string>();
  /** Why the bank has refused the person, until one of the fields is corrected. */
  const [refusal, setRefusal] = useState<string>();

  // Runs on mount only. If the form stays mounted under the later steps, coming back to it doesn't
  // clear what they have entered, and `identifyNewAuthority` can keep that for the same code.
  useEffect(forgetNewAuthority, []);

  // The fields keep the text as typed; only the checks and the request see trimmed names. A name
  // of spaces alone thus counts as empty.
  const person = { firstName: firstName.trim(), lastName: lastName.trim(), code };
  const codeError = code !== '' && !checkIdentityCode(code) && t('ovCard.orderNew.form.personalCodeError');
  // Some people have only one.
  const hasNoName = !person.firstName && !person.lastName;
  // With 'Anna' and no last name, `hasNoName` is false and the empty field isn't demanded. With
  // both empty, both fields give `true`. A text is given only for special characters.
  const nameMistake = (name: string) =>
    hasNoName || (stringContainsSpecialCharacters(name) && t('ebillContract.error'));
  const missing = useMissing({
    firstName: nameMistake(person.firstName),
    lastName: nameMistake(person.lastName),
    code: code === '' || codeError,
  });
  const codeField = missing.at('code');

  const { run: checkCustomer, isRunning } = useAction(async (bank) => {
    setRefusal(undefined);
    const check = await checkAuthorisedCustomer(bank, person);
    // A refusal with a message is shown under the fields and ends here without a result. Other
    // failures are returned to `useAction` below.
    if (!check.ok && check.error.kind === 'refused' && check.error.message)
      return setRefusal(check.error.message);
    // The answer may come after the user has left this screen. It is then neither stored nor
    // followed by a move to the next step.
    if (check.ok && navigation.isFocused()) {
      // Has to come before the navigation, since the next screen redirects to the overview while
      // the store holds no new person.
      identifyNewAuthority(check.data);
      navigation.navigate('LimitsAndRightsPersonDetails');
    }
    return check;
  });

  const onNext = missing.guard(() => {
    track('Personal data Next button clicked');
    void checkCustomer();
  });

  // It may stay empty, so nothing else leads there.
  const leaveFirstName = () => (lastName ? onNext() : missing.focus('lastName'));

  // Spread first into each field, so that the first name can put `leaveFirstName` in place of this
  // `onSubmit`.
  const field = { editable: !isRunning, onSubmit: onNext };
  // Makes a field's change handler from its setter. The refusal concerned the earlier entries, so
  // correcting any field removes it.
  const correct = (setText: (text: string) => void) => (text: string) => {
    setText(text);
    setRefusal(undefined);
  };

  return (
    <AddStep
      step="identity"
      onContinue={onNext}
      isIncomplete={missing.isIncomplete}
      isRunning={isRunning}
      hasEntries={`${firstName}${lastName}${code}` !== ''}
      fields={
        <>
          <FormField
            {...field}
            {...missing.at('firstName')}
            label={t('settings.limitsAndRights.firstName')}
            value={firstName}
            onChange={correct(setFirstName)}
            onSubmit={leaveFirstName}
            maxLength={NAME_LENGTH}
            automationId={ids.name}
          />
          <FormField
            {...field}
            {...missing.at('lastName')}
            label={t('settings.limitsAndRights.lastName')}
            value={lastName}
            onChange={correct(setLastName)}
            maxLength={NAME_LENGTH}
            automationId={ids.surname}
          />
          <PersonalCodeField
            {...field}
            {...codeField}
            label={t('settings.limitsAndRights.idCode')}
            value={code}
            onChange={correct(setCode)}
            onBlur={() => setCheckedCode(code)}
            error={code === checkedCode ? codeError : codeField.error}
            automationId={ids.idCode}
          />
          <FieldError error={refusal} />
        </>
      }
    />
  );
};

/** A link leads anybody here. The overview says why somebody may add nobody. */
export const LimitsAndRightsCreateView = (props: ScreenProps<'LimitsAndRightsCreate'>) => {
  // The permission is read from the first authority in the list. `false` and an empty list both
  // become undefined below, so `WithRecord` gets no record to show the form for.
  const query = useAuthorities();
  const { t } = useTranslation();
  return (
    <WithRecord
      query={{ ...query, data: query.data?.[0]?.canAddAuthority || undefined }}
      title={t('settings.limitsAndRights.addNew', { step: '' }).trim()}
      start="LimitsAndRightsOverview"
    >
      {() => <IdentityForm {...props} />}
    </WithRecord>
  );
};
