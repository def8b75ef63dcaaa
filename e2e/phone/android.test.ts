import { testEveryScene } from './everyScene';

testEveryScene('android');
