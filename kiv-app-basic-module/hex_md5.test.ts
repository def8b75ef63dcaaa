import { hex_md5 } from './hex_md5';

it('digests a pay password as the banks do', () => {
  expect(hex_md5('123456')).toBe('e10adc3949ba59abbe56e057f20f883e');
});
