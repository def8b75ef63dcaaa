/*
 * Stands in for text recognition: it finds the stored photo that a request points to and answers
 * with fixed sample data for that kind of document. The endpoints are built by read, which takes
 * the answer once and returns the handler. The samples share their driver, truck and company, so
 * that fields taken from different papers fit together.
 */
import { OcrServiceServiceProxy } from '@/services/bill/ocr';

import { refuse } from '../answers';
import type { Platform } from '../model/platform';
import { serve } from '../routes';
import { filesOf } from '../model/files';

/** What the sample documents say. They all belong to one driver, one truck and one company. */
const driver = { name: '李建国', id: '130102198803072117', address: '河北省石家庄市长安区中山东路218号3栋2单元501室' };
/**
 * The owner appears on the vehicle licence, the transport licence and the business licence, so it
 * is kept in one place to stay the same on all of them.
 */
const truck = { number: '冀A6T582', vin: 'LFWSRXSJ6K1F30216', owner: '石家庄顺达运输有限公司' };
/**
 * Appears on the truck's transport licence as licenseNumber and on the company's own as
 * transportationlicenseNo.
 */
const permit = '130100300158';
const address = '河北省石家庄市长安区和平东路368号';

/** Reads documents: every photo of a kind says the same. A file named "模糊" can't be read. */
export const recognition = ({ documents }: Platform) => {
  // A readable photo gives ret 0 together with the answer, an unreadable one gives ret 1 alone.
  // The cast hides that from the types, so a caller must look at ret before using other fields.
  const read =
    <Answer extends object>(answer: Answer) =>
    ({ query }: { query: { readonly baseImg: string } }): Answer & { ret: number } => {
      // The base lets a relative address be parsed as well; only the Id parameter is read, so the
      // host plays no part. This local name hides the company's address declared above.
      const address = new URL(query.baseImg, 'http://platform');
      // The picture's content is never looked at, but it must exist among the stored files, or the
      // request is refused.
      const photo = filesOf(documents).get(address.searchParams.get('Id') ?? '') ?? refuse('图片不存在');
      // Whoever looks at the answer finds nothing in it.
      return photo.name.includes('模糊') ? ({ ret: 1 } as Answer & { ret: number }) : { ret: 0, ...answer };
    };
  // The address is given under two names, with the same value in both.
  const portraitSide = read({
    data: { name: driver.name, id: driver.id, address: driver.address, idCardAddress: driver.address },
  });
  // This side carries only the dates of validity, so a client needs both sides to have the whole
  // card.
  const emblemSide = read({ data: { valid_from: '2018-05-11', valid_to: '2038-05-11' } });

  return serve(OcrServiceServiceProxy, {
    // Only the text '1' means the emblem side; any other type, or none, is read as the portrait
    // side.
    idCardOcrByUrl: (call) => (call.query.type === '1' ? emblemSide(call) : portraitSide(call)),
    driverOcrByUrl: read({
      classType: 'A2',
      issuing_authority: '河北省石家庄市公安局交通警察支队',
      issue_date: '2012-06-18',
      valid_from: '2018-06-18',
      valid_to: '2028-06-18',
    }),
    reverseOfDriverLicenseOcrByUrl: read({ fileNumber: '130100582716' }),
    drivinglicenseOcrByUrl: read({
      number: truck.number,
      name: truck.owner,
      engine_no: '52837162',
      register_date: '2019-09-23',
      use_character: '货运',
      issuing_authority: '河北省石家庄市公安局交通警察支队',
      issue_date: '2019-09-23',
      vin: truck.vin,
      vehicle_type: '重型半挂牵引车',
      model: '解放牌CA4250P66K25T1E5',
    }),
    reverseOfDrivingLicenseOcrByUrl: read({
      fileNumber: '130109273645',
      totalMass: 25,
      curbWeight: 8.8,
      carryCapacity: 16.07,
      tractionCapacity: 40,
      carLength: 7.25,
      carWidth: 2.55,
      carHeight: 3.95,
      fuelType: '柴油',
      checkRecordDate: '2027-09-30',
    }),
    drivinglicenseBFuOcr: read({ checkRecordDate: '2027-09-30' }),
    roadTransportLicenseOcrByUrl: read({
      transportationlicenseNo: '130102006823',
      licenseNumber: permit,
      houserName: truck.owner,
      address,
      endTime: '2027-09-22',
      vehicleColor: '黄色',
    }),
    enterPriseRoadTransportLicenseOcrByUrl: read({ transportationlicenseNo: permit }),
    businessLicenseOcrByUrl: read({
      registration_number: '91130102MA07XK5B3Q',
      legal_representative: driver.name,
      name: truck.owner,
      address,
      found_date: '2016-03-15',
      business_term_end: '2046-03-14',
    }),
    qualificationOcrByUrl: read({ qualificationNo: driver.id, qualificationAddress: driver.address }),
    bankCardOcrByUrl: read({ card_number: '6222020402038216741' }),
  });
};
