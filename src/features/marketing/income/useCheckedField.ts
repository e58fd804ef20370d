import { useState } from 'react';

/** A field's error shows once the field has been checked, and goes as soon as the value is valid. */
export const useCheckedField = (isValid: boolean) => {
  const [isChecked, setChecked] = useState(false);
  const check = () => {
    setChecked(true);
    return isValid;
  };
  return { hasError: isChecked && !isValid, check };
};
