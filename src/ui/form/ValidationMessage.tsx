// A `FieldError` that the parent shows and hides through a ref.
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FieldError } from './FieldError';

/**
 * What a parent gets through `ref`: it calls `show` and `hide` and holds no message state of its
 * own.
 */
export interface ValidationMessageHandle {
  /** Defaults to the component's own text. */
  show: (text?: string) => void;
  hide: () => void;
}

interface Props {
  text?: string;
  ref?: Ref<ValidationMessageHandle>;
}

export const ValidationMessage = ({ text = '', ref }: Props) => {
  const [message, setMessage] = useState('');
  const [isLeaving, setIsLeaving] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // An unmount within the 250 ms after `hide` must not leave a timer that sets state later.
  useEffect(() => () => clearTimeout(timer.current), []);

  // `show()` takes the current `text`, while `show('')` passes an empty message on.
  const show = (newMessage = text) => {
    // Without this, a `hide` from 100 ms ago would empty the new message 150 ms from now.
    clearTimeout(timer.current);
    setIsLeaving(false);
    setMessage(newMessage);
  };

  const hide = () => {
    clearTimeout(timer.current);
    setIsLeaving(true);
    // The text outlasts `isLeaving` by 250 ms, so that the field error still has something to show
    // while it leaves.
    timer.current = setTimeout(() => setMessage(''), 250);
  };

  // With no dependency list the handle is renewed on each render, so `show` defaults to the latest
  // `text`.
  useImperativeHandle(ref, () => ({ show, hide }));

  return <FieldError message={message} isLeaving={isLeaving} />;
};
