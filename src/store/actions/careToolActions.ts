import type { UnknownAction } from '@reduxjs/toolkit';

import type { ItemEnvelope, ListCounters, ListEnvelope } from '../../types';
import { batch } from '../batch';
import type { AppThunk, RootState } from '../types';
import { ask, type Asked } from './ask';
import { AvailabilityAction } from './AvailabilityAction';
import { fetchList } from './fetchList';
import { GroupChatAction } from './GroupChatAction';
import { inBackground } from './reportQuietly';
import { storeParentPost, storeUsersAndChats } from './toolReplies';

type CareTool = { id: number; parentGroupChat?: number | null; toolChat?: number | null };

type Kind<Tool, Resolved, Body> = {
  counter: keyof ListCounters;
  byId: (state: RootState, id: number) => Resolved | null;
  /** The get-togethers that were made when the tool was accepted. */
  a10yIdsOf: (tool: Resolved) => (number | null | undefined)[];

  add: (payload: { data: Tool }, before: RootState) => UnknownAction;
  set: (tools: Tool[], before: RootState) => UnknownAction;
  drop: (payload: { id: number }) => UnknownAction;

  requestList: () => Promise<ListEnvelope<Tool>>;
  request: (id: number) => Promise<ItemEnvelope<Tool>>;
  requestCreation: (body: Body, key?: string) => Promise<ItemEnvelope<Tool>>;
  requestUpdate: (id: number, body: Body) => Promise<ItemEnvelope<Tool>>;
  requestDeletion: (id: number) => Promise<void>;
};

/** Care asks, offers and swaps differ in their records and addresses, and in nothing that is done with them. */
export const makeCareToolActions = <Tool extends CareTool, Resolved extends CareTool, Body>(
  kind: Kind<Tool, Resolved, Body>,
) => {
  const fetchAll = () =>
    fetchList(kind.counter, kind.requestList, (tools, dispatch, before) => dispatch(kind.set(tools, before)));

  const refresh = inBackground(fetchAll);

  const save =
    (answer: Asked<ItemEnvelope<Tool>>): AppThunk =>
    (dispatch, getState) => {
      const { data, availabilities, before } = answer;
      const isKnown = !!kind.byId(getState(), data.id);

      batch(() => {
        dispatch(storeUsersAndChats(answer));
        for (const availability of availabilities ?? []) {
          dispatch(AvailabilityAction.saveAvailability({ data: availability, before }));
        }
        dispatch(kind.add({ data }, before));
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
      dispatch(save(await dispatch(ask(request))));

      return kind.byId(getState(), id);
    };

  const fetch = (id: number) => store(id, () => kind.request(id));

  return {
    save,
    remove,
    store,
    fetchAll,
    fetch,

    /** The backend replaces the whole tool, so the changes are made to the newest one. */
    update:
      (id: number, change: (newest: Resolved) => Body): AppThunk<Promise<Resolved | null>> =>
      async dispatch => {
        const newest = await dispatch(fetch(id));

        return newest && dispatch(store(id, () => kind.requestUpdate(id, change(newest))));
      },

    create:
      (body: Body, key?: string): AppThunk<Promise<Tool>> =>
      async dispatch => {
        const answer = await dispatch(ask(() => kind.requestCreation(body, key)));

        dispatch(save(answer));
        dispatch(storeParentPost(answer.data.parentGroupChat, answer));

        return answer.data;
      },

    delete:
      (id: number): AppThunk<Promise<void>> =>
      async dispatch => {
        await kind.requestDeletion(id);
        dispatch(remove(id));
      },
  };
};
