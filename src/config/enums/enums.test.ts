import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { EPayCenterViewNode } from './payCenter';
import { isValueOf } from './isValueOf';

const files = readdirSync(__dirname).filter((name) => !/test|isValueOf/.test(name));
const all = files.flatMap((name) => Object.entries<Record<string, string>>(jest.requireActual(join(__dirname, name))));

it('defines every enumeration once', () => {
  const names = all.map(([name]) => name);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});

it('sends each member as its name with a small first letter, but for the few that the servers spell otherwise', () => {
  // The groups of field settings go by their Chinese titles, the flags of accounts by numbers.
  const odd = all
    .filter(([name]) => name !== 'FieldGroup' && name !== 'UserFlag')
    .flatMap(([name, members]) =>
      Object.entries(members)
        .filter(([member, value]) => value !== member.charAt(0).toLowerCase() + member.slice(1))
        .map(([member]) => `${name}.${member}`),
    );
  expect(odd).toEqual([
    'OcrTypeEnum.DriverOcr',
    'OcrTypeEnum.IdCardOcr',
    'OcrTypeEnum.BusinessLicenseOcr',
    'OcrTypeEnum.ReceiptOcr',
    'OcrTypeEnum.RoadTransportLicenseOcr',
    'EWalletChannel.Brasmor',
  ]);
});

it('tells the values of an enumeration from other texts', () => {
  expect(['支付通道', 'none', 'None', '', undefined].map((text) => isValueOf(EPayCenterViewNode, text))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});
