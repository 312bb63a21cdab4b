// First of all: ids of new records need random numbers, which phones lack without it.
import 'react-native-get-random-values';

import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { start } from './src/app/start';

const AppRoot = start();

AppRegistry.registerComponent('corvane', () => AppRoot);
// The generated phone projects and the browser start the component "main".
registerRootComponent(AppRoot);
