import { newForm } from './newForm';

test.each([
  [escape('合同.pdf'), '%u5408%u540C.pdf'],
  ['a"\r\n.jpg', 'a%22%0D%0A.jpg'],
])('a phone sends the file name %j as %s', (name, sent) => {
  globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default;
  const form = newForm();
  Reflect.apply(form.append, form, ['File', { uri: 'file:///d', type: 'application/pdf', name }]);
  expect(Reflect.get(form, 'getParts')()).toMatchObject([
    { uri: 'file:///d', headers: { 'content-disposition': `form-data; name="File"; filename="${sent}"` } },
  ]);
});
