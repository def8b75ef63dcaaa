import { endLogin } from './loginSession';

const mockCache = new Set<string>();
jest.mock('expo-file-system', () => ({
  Paths: { cache: { uri: 'file:///cache' }, document: {} },
  File: class {},
  Directory: class {
    private readonly uri: string;
    constructor(parent: { uri: string }, name: string) {
      this.uri = `${parent.uri}/${name}/`;
    }
    get exists() {
      return this.files.length > 0;
    }
    private get files() {
      return [...mockCache].filter((file) => file.startsWith(this.uri));
    }
    delete() {
      if (!this.exists) throw new Error('There is no such folder');
      this.files.forEach((file) => mockCache.delete(file));
    }
  },
}));

test('the end of a login leaves no photographed or picked papers behind', () => {
  mockCache.add('file:///cache/ImageManipulator/id-card.jpg').add('file:///cache/DocumentPicker/contract.pdf');
  mockCache.add('file:///cache/http-cache/journal');
  endLogin();
  expect([...mockCache]).toEqual(['file:///cache/http-cache/journal']);
});
