import './src/app/quiet';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { AppRoot } from './src/app/AppRoot';
import { wiring } from './src/app/wiring';
import { wire } from './src/platform/wiring';

wire(wiring);
registerRootComponent(AppRoot);
// Expo's shell starts "main"; any other one knows the app by this name.
AppRegistry.registerComponent('AppRoot', () => AppRoot);
