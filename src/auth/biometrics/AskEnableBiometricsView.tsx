// Offers the user who has just signed in to do it with a finger next time.
import { CustomLoader } from '../../ui/CustomLoader';

export const AskEnableBiometricsView = () => <CustomLoader />;
