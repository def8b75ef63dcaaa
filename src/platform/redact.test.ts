import { redact } from './redact';

it.each([
  ['/ValidPayPassword?password=e10adc&belong=1', '/ValidPayPassword?password=&belong=1'],
  ['/SendVerifyCode?Scope=2&MobileNumber=13800000001', '/SendVerifyCode?Scope=2&MobileNumber='],
  ['{"payPassword":"e10adc","money":5}', '{"payPassword":"","money":5}'],
  ['{"newPayPassword":"123456","verifyCode":"654321"}', '{"newPayPassword":"","verifyCode":""}'],
  ['/BankCardOcrByUrl?baseImg=https%3A%2F%2Ffiles.example%2Fa.jpg', '/BankCardOcrByUrl?baseImg='],
])('keeps the secrets of %s out of a report', (text, redacted) => expect(redact(text)).toBe(redacted));
