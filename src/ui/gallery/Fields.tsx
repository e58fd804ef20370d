/*
 * Shows the form controls with working state, so that typing, picking and toggling can be tried on
 * the page. Text fields and choices are two components, each with its own state, and `Fields` puts
 * one after the other. Within each, several controls share one state, so a change in one is seen
 * in the others. Controls that stand for a fixed condition, such as an error or a disabled field,
 * get constant values and mostly a `noop` handler.
 */
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import { useState } from 'react';
import { noop } from '@/core/values';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ResultNotFound } from '@/ui/feedback/ResultNotFound';
import { Checkbox } from '@/ui/form/Checkbox';
import { FormField } from '@/ui/form/FormField';
import { FormInput } from '@/ui/form/FormInput';
import { SearchInput } from '@/ui/form/SearchInput';
import { Select } from '@/ui/form/Select';
import { DecoratedToggle, Toggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { Text } from '@/ui/text/Text';
import { Specimen } from './Specimen';

/**
 * The `id` is what `selectedId` is matched with and what `onSelect` hands back, so the initial
 * 'EUR' below has to be one of these.
 */
const currencies = [
  { id: 'EUR', title: 'Euro', details: 'EUR' },
  { id: 'SEK', title: 'Swedish krona', details: 'SEK' },
  { id: 'USD', title: 'US dollar', details: 'USD' },
];

/**
 * Holds the text specimens apart from the choices, so that a typed letter doesn't render those
 * again.
 */
const TextFields = () => {
  // Shared by "Beneficiary" and "Message": a text typed into the one-line field also appears in
  // the multi-line one on paper, and the other way round.
  const [name, setName] = useState('');
  // A plain text with a decimal comma, which `FormInput` gets as it is; nothing here parses it.
  const [amount, setAmount] = useState('12,50');
  // While this is empty, `ResultNotFound` falls back to 'coffee', so that its sentence has a word
  // to show before anybody has searched.
  const [query, setQuery] = useState('');
  // The function is passed without being called: React runs it on the first render only and keeps
  // the result, so `SearchInput` gets the same `inputRef` each time. Calling it here would make a
  // new one on every render.
  const [searchField] = useState(utilizeFocusAndBlur);
  const currency = <Text>EUR</Text>;
  return (
    <>
      <Specimen name="FormInput">
        <FormInput label="Beneficiary" value={name} onChange={setName} helperText="A person or a company" />
        <FormInput
          label="Amount"
          value={amount}
          onChange={setAmount}
          keyboardType="decimal-pad"
          suffix={currency}
        />
        <FormField label="Reference number" value="123" onChange={noop} error="Too short" hasDismissActive />
        <FormInput label="Account" value="EE38 7777" onChange={noop} editable={false} disabled />
        <Paper style={{ padding: 16 }}>
          <FormInput
            label="Message"
            value={name}
            onChange={setName}
            multiLineEnabled
            onDarkBackground={false}
          />
        </Paper>
      </Specimen>
      <Specimen name="SearchInput, ResultNotFound">
        <SearchInput
          placeholder="Search transactions"
          value={query}
          handleInputChange={setQuery}
          handleFieldClick={noop}
          inputRef={searchField}
        />
        <ResultNotFound result={query || 'coffee'} />
      </Specimen>
    </>
  );
};

/**
 * Holds the specimens that are picked or switched, rather than typed into.
 */
const Choices = () => {
  // One value drives all the controls here that can be switched. "Contactless payments" shows the
  // opposite and turns its answer round again: while this is true it is off, and switching it on
  // sets this to false.
  const [isOn, setIsOn] = useState(true);
  // Holds the `id` of the chosen option. It goes through `String` on the way in, as the state is a
  // string and `Select` may type its ids more widely.
  const [currency, setCurrency] = useState('EUR');
  // The button opens the list, and only `onClosed` sets this back. Choosing an option changes the
  // currency alone, so without `onClosed` the list would stay visible after a choice.
  const [isPicking, setIsPicking] = useState(false);
  return (
    <>
      <Specimen name="Select">
        <SecondaryButton title={`Currency: ${currency}`} handleClick={() => setIsPicking(true)} />
        <Select
          title="Currency"
          options={currencies}
          selectedId={currency}
          visible={isPicking}
          onSelect={({ id }) => setCurrency(String(id))}
          onClosed={() => setIsPicking(false)}
        />
      </Specimen>
      <Specimen name="Checkbox" inRow>
        <Checkbox seablue label="One of several" checked={isOn} onToggle={setIsOn} />
        <Checkbox seablue theme="circle" label="Each by itself" checked={isOn} onToggle={setIsOn} />
        <Checkbox label="Large" checked={isOn} onToggle={setIsOn} />
        <Checkbox theme="box" label="Box" checked={isOn} onToggle={setIsOn} />
        <Checkbox seablue label="Disabled" checked disabled />
      </Specimen>
      <Specimen name="Toggle" inRow>
        <Toggle label="On or off" value={isOn} onChange={setIsOn} />
        <Toggle label="Disabled" value disabled onChange={noop} />
      </Specimen>
      <Specimen name="DecoratedToggle">
        <DecoratedToggle
          title="Internet purchases"
          details="Up to 500 EUR a day"
          clickableDetails
          image={<Icon icon={CreditCardIcon} />}
          value={isOn}
          onUpdate={setIsOn}
        />
        <DecoratedToggle
          title="Contactless payments"
          value={!isOn}
          onUpdate={(value) => setIsOn(!value)}
          loading
        />
        <DecoratedToggle title="Long session" details="Hidden" value onUpdate={noop} disabled />
      </Specimen>
    </>
  );
};

/**
 * The order here is the order on the page. Neither part passes anything to the other.
 */
export const Fields = () => (
  <>
    <TextFields />
    <Choices />
  </>
);
