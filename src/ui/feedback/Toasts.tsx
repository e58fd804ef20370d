/*
 * Draws the toasts that a service holds, and reports back to it what happens to them. The list
 * lives in the service, so a change there renders this anew. A toast with `isLeaving` stays
 * mounted but not visible, and is removed from the list when `Toast` calls `onHidden`.
 */
import { useSyncExternalStore } from 'react';
import { Events, useEventListener } from '@/core/events';
import type { Presented } from '@/ui/modal/presentation';
import { Toast } from './Toast';
import type { ToastNotice } from './toastService';

interface Service {
  subscribe: (listener: () => void) => () => void;
  /**
   * Must return the same array until something changes: `useSyncExternalStore` compares by
   * identity, and a new array at each call would render without end.
   */
  current: () => readonly (Omit<ToastNotice, 'onGone'> & Presented)[];
  dismiss: (isDismissed: (toast: Presented) => boolean) => void;
  remove: (id: number) => void;
  onScreenChanged: () => void;
  onWentOn: () => void;
}

/** Renders the toasts of a service. */
export const Toasts = ({ service }: { service: Service }) => {
  const toasts = useSyncExternalStore(service.subscribe, service.current);
  useEventListener(Events.SCREEN_CHANGED, service.onScreenChanged);
  useEventListener(Events.WENT_ON, service.onWentOn);
  return toasts.map(({ id, isLeaving, message, type, closeable, autoClose, autoCloseTimeout }) => (
    <Toast
      key={id}
      visible={!isLeaving}
      message={message}
      type={type}
      closeable={closeable}
      autoClose={autoClose}
      autoCloseTimeout={autoCloseTimeout}
      onLeaving={() => service.dismiss((toast) => toast.id === id)}
      onHidden={() => service.remove(id)}
    />
  ));
};
