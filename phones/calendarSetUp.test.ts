import { fireEvent, screen } from '@testing-library/react-native/pure';

import { RouteConstants } from '../src/constants';
import { store } from '../src/store';
import { AppStateAction } from '../src/store/actions';
import { community } from './sample';
import { visitAll } from './visits';

const chooseClass = () => store.dispatch(AppStateAction.setSelectedDirectory(community('Room 12'), true));

visitAll('(200) 300-0005', RouteConstants.private.FEED, [
  ['the calendar card', () => {}, 'Community Switcher'],
  ['the invitation to be a buddy', chooseClass, 'See how the smart calendar works'],
  ['the review chat of a new buddy', () => fireEvent.press(screen.getByText("Let's go!")), /I’m Quillet/],
  ['the checklist', () => {}, 'Step 1 of 3'],
]);
