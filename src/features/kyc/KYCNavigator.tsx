import { defineStack } from '@/components/page/stack';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import { EmailVerification } from '@/shared/activation/EmailVerification';
import { Activation } from './Activation';
import { ChooseID } from './ChooseID';
import { OTPScreen } from './OTPScreen';
import { UploadPicture, UploadSelfie } from './PhotoStep';
import { Processing } from './Processing';
import { Profile } from './Profile';
import { IDSuccess, ScanSuccess } from './Recorded';
import { ScanFace } from './ScanFace';

/** Load this screen when it is first opened, because it imports the names of all places. */
const AboutSelf = lazyScreen(() => import('./AboutSelf'));
const CameraScreen = lazyScreen(() => import('./CameraScreen'));
const CameraScanFace = lazyScreen(() => import('./CameraScanFace'));

export default defineStack([
  { name: 'Main', header: 'none', screen: Profile },
  { name: 'Activation', header: 'none', screen: Activation },
  { name: 'ChooseID', header: 'none', screen: ChooseID },
  { name: 'ScanFace', header: 'none', screen: ScanFace },
  { name: 'AboutSelf', header: 'none', screen: AboutSelf },
  { name: 'OTPVerification', screen: OTPScreen },
  { name: 'CameraScreen', title: 'ID Scan', screen: CameraScreen },
  { name: 'UploadPicture', title: 'Upload ID', screen: UploadPicture },
  { name: 'IDSuccess', header: 'none', screen: IDSuccess },
  { name: 'FaceScanSuccess', header: 'none', screen: ScanSuccess },
  { name: 'CameraScanFace', title: 'Face Scan', screen: CameraScanFace },
  { name: 'UploadSelfie', title: 'Face Scan', screen: UploadSelfie },
  { name: 'Processing', header: 'none', screen: Processing },
  { name: 'EmailValidation', header: 'none', screen: EmailVerification },
]);
