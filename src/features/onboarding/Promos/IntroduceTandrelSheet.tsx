import { useState } from 'react';

import { NUXBullets, NUXSheet } from '../../../components';
import { EActionSheetIds, RouteConstants } from '../../../constants';
import { navigate, SheetRegistry } from '../../../routing';
import { EIntroduceTandrel } from './promoIds';

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.INTRODUCE_TANDREL_LEARN_MORE_SHEET]: {
      payload: { type: EIntroduceTandrel };
      returnValue: undefined;
    };
  }
}

const id = EActionSheetIds.INTRODUCE_TANDREL_LEARN_MORE_SHEET;

const words = {
  [EIntroduceTandrel.CLUB]: { place: 'club', group: 'club', example: 'Riverside Soccer Club' },
  [EIntroduceTandrel.SCHOOL]: { place: 'school', group: 'classroom', example: 'Ms. Reyes’s 1st grade' },
};

const createCommunity = () =>
  Promise.all([
    SheetRegistry.hide(id),
    navigate(RouteConstants.private.NEW_COMMUNITY_PREVIEW, { isClosable: true }),
  ]);

/** Mounted by the tab: the promo that opens it goes with that press. */
export const IntroduceTandrelSheet = () => {
  const [type, setType] = useState<EIntroduceTandrel>();
  const { place, group, example } = words[type ?? EIntroduceTandrel.SCHOOL];

  return (
    <NUXSheet
      id={id}
      isVisible={false}
      onBeforeShow={payload => setType(payload?.type)}
      title={`Bring Tandrel to your ${place}`}
      showCloseBtn
      info={
        <NUXBullets
          bullets={[
            [
              '🏫',
              `Ready use Tandrel with your ${group}? Each community is independent of each other –– though you can chat with and invite people to events across communities.`,
            ],
            ['😎', `All you need to get started is a name (like “${example}”)!`],
          ]}
        />
      }
      actionLabel="Let's do this"
      onPress={createCommunity}
    />
  );
};
