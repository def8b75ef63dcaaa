/*
 * Runs photos through OcrDispatcher against a backend in the same process and checks what its two
 * callbacks hear. The address of a stored photo goes in; the fields read, or 'end' alone, come
 * out. The last test follows a card number into BankCardOcrStore, which keeps its state between
 * calls, so the order of its steps matters.
 */
import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { ApiTokenService } from '@/network/ApiTokenService';
import { getImageUrl, ImageFileType } from '@/services/files';
import { BankCardOcrStore } from './BankCardOcrStore';
import { OcrDispatcher, type OcrConfig } from './OcrDispatcher';
import { OcrTyle } from './OcrTyle';

const { documents, faults } = connectPlatform();

// The session's id and the token are the same 'T', so a request that carries the token can be
// matched to the first stored account.
beforeAll(() => {
  const [account] = documents.collection('accounts').list();
  documents.collection('sessions').put({ id: 'T', accountId: account!.id } as { id: string });
  ApiTokenService.setToken('T');
});
afterEach(() => faults.clear());

/** Address of a stored photo. */
function photo(name = 'photo.jpg') {
  // The name doubles as the id, so photo('b.jpg') called again in an expectation gives the address
  // that was scanned. The data is the same for all photos: only the name makes one of them
  // unreadable.
  const file = { id: name, name, type: 'image/jpeg', scope: 'shipperRegister', data: '00', owner: '' };
  return getImageUrl(ImageFileType.Normal, filesOf(documents).put(file).id);
}

/** What the form and the tile hear, in order. */
async function read(ocrConfig: OcrConfig, url = photo()) {
  // Both callbacks write into one list, which makes their order part of every expectation.
  const heard: unknown[] = [];
  await OcrDispatcher.ocr(
    url,
    ocrConfig,
    (ocrType, fields) => heard.push([ocrType, fields]),
    () => heard.push('end'),
  );
  return heard;
}

test.each([
  [
    { ocrType: OcrTyle.IdcardFront, ocrParameter: 0 },
    { name: '李建国', id: '130102198803072117' },
  ],
  [{ ocrType: OcrTyle.IdcardBack, ocrParameter: 1 }, { valid_from: '2018-05-11' }],
  [{ ocrType: OcrTyle.DriverLicense }, { ret: 0, classType: 'A2' }],
  [{ ocrType: OcrTyle.DriverLicenseBack }, { fileNumber: '130100582716' }],
  [{ ocrType: OcrTyle.DrivingLicense }, { number: '冀A6T582' }],
  [{ ocrType: OcrTyle.DrivingLicenseDeputy }, { totalMass: 25 }],
  [{ ocrType: OcrTyle.DrivingLicenseDeputyBack }, { checkRecordDate: '2027-09-30' }],
  [{ ocrType: OcrTyle.RoadLicense }, { licenseNumber: '130100300158' }],
  [{ ocrType: OcrTyle.RoadLicenseEnterprise }, { transportationlicenseNo: '130100300158' }],
  [{ ocrType: OcrTyle.BusinessLicense }, { registration_number: '91130102MA07XK5B3Q' }],
  [{ ocrType: OcrTyle.Certificate }, { qualificationNo: '130102198803072117' }],
])('%j is read', async (ocrConfig, fields) => {
  // 'end' comes before the fields. The server may send more fields than the table names, hence
  // objectContaining.
  await expect(read(ocrConfig)).resolves.toEqual(['end', [ocrConfig.ocrType, expect.objectContaining(fields)]]);
});

test('nothing is handed over when the photo is not legible, no document, or the service is down', async () => {
  const licence = { ocrType: OcrTyle.DriverLicense };
  await expect(read(licence, photo('模糊.jpg'))).resolves.toEqual(['end']);
  await expect(read({ ocrType: OcrTyle.CarUrl })).resolves.toEqual(['end']);
  await expect(read({})).resolves.toEqual(['end']);
  faults.set({ on: 'DriverOcrByUrl', answer: { status: 502 } });
  await expect(read(licence)).resolves.toEqual(['end']);
  // An answer can report success and still hold no field of the card; that counts as nothing read.
  faults.set({ on: 'IdCardOcrByUrl', answer: { body: '{"success":true,"result":{"ret":0}}' } });
  await expect(read({ ocrType: OcrTyle.IdcardFront })).resolves.toEqual(['end']);
});

test('these two count whatever the server says of them', async () => {
  for (const ocrType of [OcrTyle.Certificate, OcrTyle.DrivingLicenseDeputyBack]) {
    // The same photo gives a driver's licence no fields at all, while these two hand over the bare
    // { ret: 1 }.
    await expect(read({ ocrType }, photo('模糊.jpg'))).resolves.toEqual(['end', [ocrType, { ret: 1 }]]);
  }
});

test('the number of a bank card is kept as long as its photo is', async () => {
  const scan = (name: string) => read({ ocrType: OcrTyle.Bank }, photo(name));
  // A card read while the store's alias is 'Shop' must leave no number behind.
  BankCardOcrStore.setUrl({ alias: 'Shop', url: 'a.jpg' });
  await scan('a.jpg');
  expect(BankCardOcrStore.card_number).toBeFalsy();

  BankCardOcrStore.setUrl({ alias: 'Bank', url: 'b.jpg' });
  await scan('b.jpg');
  expect(BankCardOcrStore.card_number).toBe('6222020402038216741');
  expect(BankCardOcrStore.chooseImageDataSource[0]!.imageUrl).toBe(photo('b.jpg'));

  BankCardOcrStore.setUrl({ alias: 'Bank', url: 'c.jpg' });
  const reading = scan('c.jpg');
  // The scan has been started but not awaited, so the photo is gone before its number is handed
  // over. A late answer must not bring the number back.
  BankCardOcrStore.setUrl({ alias: 'Bank', url: '' });
  await reading;
  expect(BankCardOcrStore.card_number).toBe('');
});
