import { useState } from 'react';

import { SheetScreen } from '../../../components';
import { allDirectories, RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { useStaffMembersCount } from '../../../store';
import type { PseudoDirectory } from '../../../types';
import { sketchesBy } from '../../../utils';
import { ChatSheetHeader } from '../ChatSheetHeader';
import { ParticipantPicker, useChosenFamilies, type ChatChanges } from '../ParticipantPicker';
import { useChatEditor } from './useChatEditor';

const newParticipantsOf = sketchesBy<[chatId: number], ChatChanges>();

/** Adds families to a chat; no member is removed here. */
export const GroupChatEditParticipants = () => {
  const { chatId } = useRouteParams(RouteConstants.private.GROUP_CHAT_EDIT_PARTICIPANTS);
  const sketch = newParticipantsOf(chatId);
  const { memberIds, save, isUnanswered, close } = useChatEditor(chatId, sketch);
  const [chosenIds, changeChosenIds] = useChosenFamilies(sketch);
  const [community, setCommunity] = useState<PseudoDirectory>(allDirectories);
  // The family's other phone may have added one of them meanwhile.
  const addedIds = chosenIds.filter(id => !memberIds.includes(id));
  const { staffMembersCountRepr } = useStaffMembersCount(addedIds);

  return (
    <SheetScreen
      header={
        <ChatSheetHeader
          title="Add participants"
          subtitle={`${memberIds.length + addedIds.length - 1} selected${staffMembersCountRepr}`}
          onBack={close}
          action={{
            label: 'Save',
            isDisabled: addedIds.length === 0 && !isUnanswered,
            onPress: () => save({ chosenIds: addedIds }),
          }}
        />
      }
    >
      <ParticipantPicker
        community={community}
        setCommunity={setCommunity}
        chosenIds={addedIds}
        changeChosenIds={changeChosenIds}
        memberIds={memberIds}
      />
    </SheetScreen>
  );
};
