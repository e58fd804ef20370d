import { Screen } from '@/ui/layout/Screen';
import { ServiceNotAvailableView } from './ServiceNotAvailableView';

/** Stands in for a stack screen. Inside a tab or a sheet, use `ServiceNotAvailableView`. */
export const ServiceNotAvailableScreen = ({ title }: { title?: string; route?: unknown }) => (
  <Screen title={title} scroll={false}>
    <ServiceNotAvailableView />
  </Screen>
);
