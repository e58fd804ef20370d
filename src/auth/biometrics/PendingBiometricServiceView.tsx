// What the bank asks the user to confirm with a finger.
import { CustomLoader } from '../../ui/CustomLoader';

export const PendingBiometricServiceView = () => <CustomLoader />;
