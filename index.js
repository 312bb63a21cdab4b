import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { AppRoot } from './src/app';

AppRegistry.registerComponent('corvane', () => AppRoot);
// The generated phone projects and the browser start the component "main".
registerRootComponent(AppRoot);
