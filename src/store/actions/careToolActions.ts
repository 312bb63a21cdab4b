import type { UnknownAction } from '@reduxjs/toolkit';

import type { ItemEnvelope, ListCounters, ListEnvelope } from '../../types';
import { batch } from '../batch';
import { maybeUpdateVersionedState } from '../model';
import { select } from '../selectors';
import type { AppThunk, RootState } from '../types';
import { AvailabilityAction } from './AvailabilityAction';
import { saveChat } from './chatReplies';
import { GroupChatAction } from './GroupChatAction';
import { MinimalUserAction } from './MinimalUserAction';
import { reportQuietly } from './reportQuietly';
import { updateLocalUser } from './updateLocalUser';

type CareTool = { id: number; parentGroupChat?: number | null; toolChat?: number | null };

type Kind<Tool, Resolved, Body> = {
  counter: keyof ListCounters;
  byId: (state: RootState, id: number) => Resolved | null;
  /** The get-togethers that were made when the tool was accepted. */
  a10yIdsOf: (tool: Resolved) => (number | null | undefined)[];

  add: (payload: { data: Tool }) => UnknownAction;
  set: (tools: Tool[]) => UnknownAction;
  drop: (payload: { id: number }) => UnknownAction;

  requestList: () => Promise<ListEnvelope<Tool>>;
  request: (id: number) => Promise<ItemEnvelope<Tool>>;
  requestCreation: (body: Body) => Promise<ItemEnvelope<Tool>>;
  requestUpdate: (id: number, body: Body) => Promise<ItemEnvelope<Tool>>;
  requestDeletion: (id: number) => Promise<void>;
};

/** Care asks, offers and swaps differ in their records and addresses, and in nothing that is done with them. */
export const makeCareToolActions = <Tool extends CareTool, Resolved extends CareTool, Body>(
  kind: Kind<Tool, Resolved, Body>,
) => {
  const fetchAll = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const { data, minimalUsers, _nsVersion } = await kind.requestList();

    maybeUpdateVersionedState(select.selfUser.data(getState()), kind.counter, _nsVersion, () =>
      batch(() => {
        dispatch(MinimalUserAction.setMinimalUsers(minimalUsers));
        dispatch(kind.set(data));
        dispatch(updateLocalUser({ [kind.counter]: _nsVersion }));
      }),
    );
  };

  /** Nobody waits for it. */
  const refresh = (): AppThunk => dispatch => {
    dispatch(fetchAll()).catch(reportQuietly(dispatch));
  };

  const save =
    ({ data, minimalUsers, toolChats, availabilities }: ItemEnvelope<Tool>): AppThunk =>
    (dispatch, getState) => {
      const isKnown = !!kind.byId(getState(), data.id);

      batch(() => {
        dispatch(MinimalUserAction.setMinimalUsers(minimalUsers));
        for (const chat of toolChats ?? []) {
          dispatch(saveChat({ data: chat, _nsVersion: chat._nsVersion }));
        }
        for (const availability of availabilities ?? []) {
          dispatch(AvailabilityAction.saveAvailability({ data: availability }));
        }
        dispatch(kind.add({ data }));
      });
      if (!isKnown) dispatch(refresh());
    };

  const remove =
    (id: number): AppThunk =>
    (dispatch, getState) => {
      const tool = kind.byId(getState(), id);
      if (!tool) return;

      batch(() => {
        for (const a10yId of kind.a10yIdsOf(tool)) dispatch(AvailabilityAction.removeAvailability(a10yId));
        dispatch(GroupChatAction.removeChat(tool.toolChat));
        dispatch(kind.drop({ id }));
      });
      dispatch(refresh());
    };

  /** Stores what the request answers and resolves with the tool as screens see it. */
  const store =
    (id: number, request: () => Promise<ItemEnvelope<Tool>>): AppThunk<Promise<Resolved | null>> =>
    async (dispatch, getState) => {
      dispatch(save(await request()));

      return kind.byId(getState(), id);
    };

  return {
    save,
    remove,
    store,
    fetchAll,
    fetch: (id: number) => store(id, () => kind.request(id)),
    update: (id: number, body: Body) => store(id, () => kind.requestUpdate(id, body)),

    create:
      (body: Body): AppThunk<Promise<void>> =>
      async dispatch => {
        const answer = await kind.requestCreation(body);
        const { data, parentPost } = answer;
        dispatch(save(answer));
        if (data.parentGroupChat && parentPost) {
          dispatch(GroupChatAction.addPosts(data.parentGroupChat, [parentPost], parentPost._nsVersion));
        }
      },

    delete:
      (id: number): AppThunk<Promise<void>> =>
      async dispatch => {
        await kind.requestDeletion(id);
        dispatch(remove(id));
      },
  };
};
