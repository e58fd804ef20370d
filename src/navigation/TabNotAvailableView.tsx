import { View } from 'react-native';
import { globalStyles } from '../ui/palette';
import { MainHeader } from './MainHeader';
import { ServiceNotAvailableView } from './ServiceNotAvailableView';

/** A tab whose feature this version of the application doesn't have. */
export const TabNotAvailableView = () => (
  <View style={globalStyles.flex}>
    <ServiceNotAvailableView />
    <MainHeader />
  </View>
);
