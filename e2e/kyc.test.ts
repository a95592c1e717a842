import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { searchAndChoose } from './core/steps';

const unverified = { kyc: { status: '', level: '' } };
const gif = { name: 'fun.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') };

async function pick(app: App, field: string, option: string, which?: number) {
  await searchAndChoose(app, field, option, option, which);
}

async function reopenProfile(app: App) {
  await app.reload();
  await app.press('Profile');
  await app.press('Edit my Profile');
}

async function attachPictures(app: App) {
  await app.press('Get Verified');
  await app.press('Passport');
  for (const title of ['Please upload the front of your ID', 'Upload selfie with your ID']) {
    await app.see(title);
    await app.attach('Choose photo');
    await app.press('SUBMIT');
  }
  await app.see('ID INFORMATION');
}

/** The answers of an earlier application, as the server returns them. */
const answers = {
  idNumber: 'P1234567A',
  nationality: 'Philippines',
  civilStatus: 'Single',
  // Older records contain the date of birth as a time in UTC. In Manila, this one is 17 May.
  bdate: '1990-05-16T22:30:00.000Z',
  bprovince: 'LAGUNA',
  bcity: 'LOS BAÑOS',
  addressProvince: 'NCR, SECOND DISTRICT',
  addressCity: 'QUEZON CITY',
  addressBrgy: 'Commonwealth',
  addressZip: '1121',
  address: '12 Mabini Street',
};

async function fillWork(app: App) {
  await app.choose('Employment Type', 'Regular');
  await app.type('Role', 'Teacher2');
  await app.type('Employer / Business', 'Dep-Ed');
  await pick(app, 'Nature Of Work', 'Student');
}

flow(
  'a member applies for verification',
  // At 6:30 in the morning in Manila it is still yesterday in UTC.
  { member: unverified, now: '2026-03-09T22:30:00Z' },
  async ({ app, server, member }) => {
    await app.press('Profile');
    await app.see('Unverified', `${member.regcode} • FREE ACCOUNT`, 'Ana Reyes Santos');
    await app.press('Edit my Profile');
    await app.press('Verify Email');
    await app.press('Send OTP');
    await app.see(/Resend \(\d+\)/);
    // The phone may close the app while the member reads the mail or looks for the ID.
    await reopenProfile(app);
    await app.press('Verify Email');
    await app.type('Code', '123456');
    await app.press('Verify');
    await app.see('Get Verified');
    await reopenProfile(app);
    await attachPictures(app);
    await app.type('ID Number', 'P123 4567.A');
    await pick(app, 'Nationality', 'Philippines');
    await app.choose('Civil Status', 'Single');
    await app.pickDate('Date Of Birth', '1990-05-17');
    await pick(app, 'Province', 'LAGUNA', 1);
    await pick(app, 'City', 'LOS BAÑOS');
    await pick(app, 'Province', 'NCR, SECOND DISTRICT', 2);
    await app.choose('City/Municipality', 'QUEZON CITY');
    await pick(app, 'Barangay', 'Commonwealth');
    await app.type('House Number and Street Address', '12 Mabini Street');
    await fillWork(app);
    await app.press('Submit');
    await app.see('been submitted.', 'within 2–3 business days');

    const uploads = await server.requests('/src/upload/v2-kyc');
    expect(uploads.map(({ fields }) => Object.keys(fields))).toEqual([
      ['image', 'uri'],
      ['image', 'uri'],
    ]);
    const [idType, selfieId] = uploads.map(({ reply }) => (reply as Upload).data.url);
    const [sent] = await server.requests('/users/kyc-create');
    expect(sent?.fields).toMatchObject({
      ...answers,
      idName: 'Passport',
      kycLevel: 'BASIC',
      idType,
      id_attachment: idType,
      selfieId,
      selfie_attachment: selfieId,
      bdate: '1990-05-17T00:00:00.000Z',
      birthProvinceCode: '0434',
      birthCityCode: '03411',
      addressProvinceCode: '1374',
      addressZip: '1100',
      role: 'Teacher',
      employer: 'DepEd',
    });
    expect((await server.member()).kyc).toEqual({ status: 'PENDING', level: 'BASIC' });
  },
);

type Upload = { data: { url: string } };

flow(
  'a rejected member applies again, and is approved',
  { member: unverified },
  async ({ app, server }) => {
    await server.runControl('kyc', {
      status: 'REJECTED',
      remarks: 'Your ID has expired.',
      answers: { ...answers, bbrgy: 'Batong Malake' },
    });
    await app.open('Validation');
    await app.press('VERIFY');
    await app.see('been rejected.', 'Your ID has expired.');
    await app.press('Tap the screen to continue');
    await attachPictures(app);
    await app.seeField('ID Number', answers.idNumber);
    await app.see('1990-05-17', answers.bcity, answers.addressCity, answers.addressBrgy);
    await app.seeField('Zip Code', answers.addressZip);
    await pick(app, 'City', 'BAY');
    await fillWork(app);

    // A member who leaves before the reply arrives still sees the outcome.
    await server.interceptNext({ path: '/users/kyc-create', delay: 'untilReleased' });
    await app.press('Submit');
    await app.back();
    await app.see('Upload selfie with your ID');
    await server.releaseRequests();
    await app.see('been submitted.');
    const [sent] = await server.requests('/users/kyc-create');
    expect(sent?.fields).toMatchObject({
      ...answers,
      bcity: 'BAY',
      bbrgy: '',
      addressProvinceCode: '1374',
    });

    await server.runControl('kyc', { status: 'APPROVED' });
    await app.back();
    await app.open('Validation');
    await app.press('VERIFY');
    await app.see('been approved.');
    await app.press('Tap the screen to continue');
    await app.press('Profile');
    await app.see('Verified User');
    await app.seeNot('Edit my Profile');
  },
);

flow(
  'shows what is wrong with an application and keeps the rest',
  { member: unverified },
  async ({ app, server }) => {
    await server.runControl('kyc', { status: 'REJECTED', answers });
    await app.press('Profile');
    await app.see('Unverified');
    await app.open('KYCNavigator/AboutSelf');
    await app.press('Submit');
    await app.see('Please complete your ID and selfie uploads before continuing.');
    await app.press('OK');
    await app.seeNot('This field is required');

    await app.open('KYCNavigator/ChooseID');
    await app.press('Passport');
    await app.press('SUBMIT');
    await app.seeTimes('This field is required.', 2);
    await app.attach('Choose photo', gif);
    await app.press('SUBMIT');
    await app.see('Invalid File Format, Only JPG/JPEG/PNG are accepted');
    await app.press('OK');
    await app.seeNot('Invalid File Format');
    await app.see('This field is required.');
    await app.press('Remove Image');
    await app.attach('Choose photo', { ...gif, mimeType: 'image/png' });
    await app.see('We could not open this picture. Please choose another one.');
    expect(await server.requests('/src/upload/v2-kyc')).toEqual([]);

    await app.attach('Choose photo');
    await server.interceptNext({ path: '/src/upload/v2-kyc', delay: 'untilReleased' });
    await app.press('SUBMIT');
    await app.back();
    await app.press('UMID');
    await server.releaseRequests();
    await app.attach('Choose photo');
    const full = { code: 507, message: 'There is no room for your picture.' };
    await server.interceptNext({ path: '/src/upload/v2-kyc', status: 507, body: full });
    await app.press('SUBMIT');
    await app.see(full.message);
    await app.press('OK');
    await app.attach('Upload Image of Id: picture.png');
    await server.interceptNext({
      path: '/src/upload/v2-kyc',
      body: { code: 200, message: 'Success' },
    });
    await app.press('SUBMIT');
    await app.see('Something went wrong! Please try again');
    const [former, latest] = (await server.requests('/src/upload/v2-kyc')).slice(-2);
    expect(latest?.fields.uri).not.toBe(former?.fields.uri);
    await app.press('OK');
    await app.press('SUBMIT');
    await app.see('Upload selfie with your ID');
    await app.attach('Choose photo');
    await app.press('SUBMIT');

    await app.press('Submit');
    await app.see('Please check your information.');
    await app.press('OK');
    await app.seeTimes('This field is required', 4);
    // The page scrolls to the first error in any of its four forms.
    await app.type('ID Number', '');
    await app.press('Submit');
    await app.press('OK');
    await app.inBrowser(async (page) => {
      const idNumber = page.getByRole('textbox', { name: 'ID Number' });
      await expect.poll(async () => (await idNumber.boundingBox())?.y).toBeGreaterThan(0);
    });
    await app.type('ID Number', answers.idNumber);
    await fillWork(app);
    const refusal = { code: 400, message: 'This ID belongs to another account.' };
    await server.interceptNext({ path: '/users/kyc-create', body: refusal });
    await app.press('Submit');
    await app.see(refusal.message);
    await app.press('OK');
    await app.seeField('Employer / Business', 'DepEd');
    await app.press('Submit');
    await app.see('been submitted.');
  },
);

flow('offers only the towns of the chosen province', { member: unverified }, async ({ app }) => {
  await app.open('KYCNavigator/AboutSelf');
  await pick(app, 'Province', 'BATANES', 2);
  await app.press('City/Municipality');
  await app.see('BASCO', 'UYUGAN');
  await app.seeTimes(/^[A-Z]+$/, 6);
  await app.press('BASCO');
  await app.seeField('Zip Code', '3900');
  await app.press('Barangay');
  await app.see('San Antonio');
  await app.press('San Antonio');
  await pick(app, 'Province', 'CITY OF MANILA', 2);
  await app.seeNot('San Antonio');
  await app.seeField('Zip Code', '3900');
  await pick(app, 'City/Municipality', 'QUIAPO');
  await app.seeField('Zip Code', '1001');
});

flow(
  'takes the ID photo and the selfie with the camera',
  { member: unverified },
  async ({ app, server }) => {
    await app.open('KYCNavigator/CameraScreen');
    await app.see('needs your');
    await app.press('Back');
    await app.allowCamera();
    await app.open('KYCNavigator/CameraScreen');
    await app.see('Place ID in the center');
    await app.screenshot('ID camera');
    await app.press('Take photo');
    await app.press('RETAKE');
    await app.press('Take photo');
    await app.press('SUBMIT');
    await app.see('Your ID photo');
    await app.back();
    await app.see('Choose your ID');

    await app.open('KYCNavigator/CameraScanFace');
    await server.interceptNext({ path: '/src/upload', status: 500, body: 'No room.' });
    await app.press('Take photo');
    await app.see('Something went wront. No room.');
    await app.press('OK');
    await app.press('Take photo');
    await app.press('Okay, Proceed');
    await app.see('ID INFORMATION');
    const [, upload] = await server.requests('/src/upload');
    expect(Object.keys(upload?.fields ?? {})).toEqual(['image']);
    // The app must have deleted the smaller copy of the photo that it uploaded.
    expect(String(await app.files())).not.toContain('ImageManipulator');

    await app.open('KYCNavigator/FaceScanSuccess');
    await app.back();
    await app.see('Get ready to take a');
    await app.press('NEXT');
    await app.see('Upload selfie with your ID');

    await app.attach('Choose photo');
    await app.open('TabsWithDrawer');
    await app.press('Menu');
    await app.press('Logout');
    await app.see('Login');
    await expect.poll(() => app.files()).toEqual([]);
  },
);

flow('confirms a change of the account with an OTP by SMS', {}, async ({ app, server }) => {
  await app.open('KYCNavigator/OTPVerification', { account_update: { address: 'Cebu' } });
  await app.see('Resend code in 60 seconds');
  await app.advanceTime(60);
  await app.press(/Resend code$/);
  await app.see('Resend code in 60 seconds');
  await app.type('Code', '111111');
  await app.see('Code does not match.');
  await app.press('OK');
  await app.type('Code', '123456');
  await app.see('Verified User');
  const [, accepted] = await server.requests('/account/update');
  expect(accepted?.fields).toEqual({ otpNumber: '123456', address: 'Cebu' });
  expect(await app.savedStore()).not.toContain('123456');
});
