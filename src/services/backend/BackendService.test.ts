import { AxiosError, AxiosHeaders, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { EPostType, EPostUpdateListQueryMode } from '../../constants';
import { crashReporter } from '../../platform/crashReporter';
import { files } from '../../platform/files';
import { BackendService } from './BackendService';
import { BackendInstance } from './client';

jest.mock('../../platform/crashReporter', () => ({ crashReporter: { captureMessage: jest.fn() } }));
jest.mock('../../platform/files', () => ({ files: { readFile: jest.fn() } }));

type Answer = { status?: number; text?: string } | 'lost' | 'timeout' | 'timeout on Android' | 'never';

let sent: InternalAxiosRequestConfig[] = [];
let answers: Answer[] = [];

/** Stands in for the wire: gives the answers in turn, the last one again and again. */
const wire = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
  const answer = (answers.length > 1 ? answers.shift() : answers[0]) ?? {};

  sent.push({ ...config, headers: AxiosHeaders.from(config.headers) });

  if (answer === 'lost') {
    throw new AxiosError('socket hang up', 'ECONNRESET', config, {});
  }

  if (answer === 'timeout') {
    throw new AxiosError('timeout of 20000ms exceeded', 'ECONNABORTED', config, {});
  }

  if (answer === 'timeout on Android') {
    throw new AxiosError('Network Error', 'ERR_NETWORK', config, { responseText: 'timeout' });
  }

  if (answer === 'never') {
    return new Promise((_resolve, reject) => {
      config.signal?.addEventListener?.('abort', () =>
        reject(Object.assign(new AxiosError('canceled', 'ERR_CANCELED', config), { __CANCEL__: true })),
      );
    });
  }

  const { status = 200, text = '' } = answer;
  const response = { status, data: text, statusText: '', headers: {}, config, request: {} };

  if (status >= 300) {
    throw new AxiosError(`Request failed with status code ${status}`, undefined, config, {}, response);
  }

  return response;
};

/** Lets a call and all its retries run out. */
const settled = async <T>(call: Promise<T>): Promise<{ value?: T; error?: unknown }> => {
  const result = call.then(
    value => ({ value }),
    (error: unknown) => ({ error }),
  );

  await jest.runAllTimersAsync();

  return result;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'debug').mockImplementation();
  jest.mocked(crashReporter.captureMessage).mockClear();
  sent = [];
  answers = [{}];
  BackendInstance.defaults.adapter = wire;
  BackendService.removeAccessToken();
});

afterEach(() => jest.useRealTimers());

describe('endpoints', () => {
  const { PHOTO, MESSAGE } = EPostType;
  const slot = { slotId: 3, slotDate: '2030-05-01', slotStartTime: '10:00' };

  const cases: [name: string, call: () => Promise<unknown>, request: string, body?: unknown][] = [
    [
      'a flag that is off',
      () => BackendService.getMyUserInfo(),
      'get /corvane_auth/user/me?include_call_history=false',
    ],
    [
      'a parameter and a flag',
      () => BackendService.getFriend(42),
      'get corvane/friends/42?include_history=false',
    ],
    [
      'the refresh with history',
      () => BackendService.getAllData(true),
      'get /corvane/refresh?include_history=true',
    ],
    [
      'an unreadable number',
      () => BackendService.verifyPhone({ phone: undefined }),
      'post /corvane_auth/user/verify_phone',
      { phone: null },
    ],
    [
      'a list as the whole body',
      () => BackendService.addFamilyMembers([{ type: 'C' as never, name: 'Ida', photoFilename: 'a.jpg' }]),
      'post /corvane/family_members/multi_create',
      [{ type: 'C', name: 'Ida', photo_filename: 'a.jpg' }],
    ],
    [
      'a join link',
      () => BackendService.addExistingUserToDirectory(5, { directoryByCode: 'xyz' }),
      'post corvane_auth/user/add_existing_user_to_directory',
      { directory_by_code: 'xyz', user: 5 },
    ],
    [
      'the newest posts',
      () => BackendService.getGroupChatPosts(7),
      'get corvane/group_chat_posts?group_chat_id=7',
    ],
    [
      'older posts',
      () => BackendService.getGroupChatPosts(7, 'a=&b +'),
      'get corvane/group_chat_posts?group_chat_id=7&cursor=a%3D%26b+%2B',
    ],
    [
      'changed posts',
      () => BackendService.getGroupChatPosts(7, null, '2030-01-01T00:00:00Z'),
      'get corvane/group_chat_posts?group_chat_id=7&update_cursor_ts=2030-01-01T00%3A00%3A00Z&cursor_type=updated_ts&query_mode=updates_only',
    ],
    [
      'all activity',
      () => BackendService.getGroupChatPosts(7, null, 'T', EPostUpdateListQueryMode.ALL_NEW_ACTIVITY),
      'get corvane/group_chat_posts?group_chat_id=7&update_cursor_ts=T&cursor_type=updated_ts&query_mode=all_new_activity',
    ],
    [
      'a photo post',
      () => BackendService.createGroupChatPost(7, { photoFilename: 'a.jpg', type: PHOTO }),
      'post corvane/group_chats/7/create_post',
      { photo_filename: 'a.jpg', type: 'P' },
    ],
    [
      'an edited post',
      () => BackendService.updateGroupChatPost(9, 'Hi', MESSAGE),
      'patch corvane/group_chat_posts/9',
      { id: 9, text: 'Hi', type: 'M' },
    ],
    [
      'a link of a profile',
      () => BackendService.editProfileLink(4, 12, { url: 'https://a.example', targetDirectory: 2 }),
      'patch /corvane/directory_profiles/4/edit_link?link_id=12',
      { url: 'https://a.example', target_directory: 2 },
    ],
    [
      'a changed get-together',
      () => BackendService.updateAvailability({ id: 6, slotInDay: undefined }),
      'put /corvane/availabilitys/6',
      { id: 6, slot_in_day: null },
    ],
    [
      'an answer without words',
      () => BackendService.sendWave(6, ''),
      'post /corvane/availabilitys/6/wave',
      {},
    ],
    [
      'an answer with words',
      () => BackendService.sendFingersCrossed(6, 'Yes!'),
      'post /corvane/availabilitys/6/fingers_crossed',
      { comment: 'Yes!' },
    ],
    ['care asks of everybody', () => BackendService.getCareAsks(), 'get corvane/care_asks?user_id='],
    [
      'an ask accepted without an end',
      () => BackendService.fulfillCareAsk(1, { slotDate: '2030-05-01', slotStartTime: '10:00' }),
      'post corvane/care_asks/1/fulfill',
      { slot_date: '2030-05-01', slot_start_time: '10:00' },
    ],
    [
      'an offer accepted without an end',
      () => BackendService.fulfillCareOffer(1, { slotDate: '2030-05-01', slotStartTime: '10:00' }),
      'post corvane/care_offers/1/fulfill',
      { slot_date: '2030-05-01', slot_start_time: '10:00', slot_end_time: null },
    ],
    [
      'a swap accepted as a gift',
      () => BackendService.fulfillCareSwap(1, slot, null),
      'post corvane/care_swaps/1/fulfill',
      { offer: null, request: { slot_id: 3, slot_date: '2030-05-01', slot_start_time: '10:00' } },
    ],
    [
      'one FYI deleted',
      () => BackendService.deleteCommunityFyi(3, false),
      'delete /corvane/community_fyis/3',
    ],
    [
      'a series of FYIs deleted',
      () => BackendService.deleteCommunityFyi(3, true),
      'delete /corvane/community_fyis/3?delete_recurrent_series=true',
    ],
    [
      'a text to translate',
      () => BackendService.translateText('you & me', 'es'),
      'get corvane/translate?text=you+%26+me&target=es',
    ],
  ];

  cases.forEach(([name, call, request, body]) =>
    it(name, async () => {
      await settled(call());

      const [{ method, url, data } = {} as InternalAxiosRequestConfig] = sent;

      expect(`${method} ${url}`).toBe(request);
      expect(data && JSON.parse(data)).toEqual(body);
    }),
  );

  it('sends nothing for an impossible query or parameter', async () => {
    const both = await settled(BackendService.getGroupChatPosts(7, 'a', 'b'));
    const climbing = await settled(BackendService.getFriend('..' as never));

    expect(both.error).toEqual(new Error('Cannot provide both cursor and updatedSinceTs'));
    expect(climbing.error).toBeInstanceOf(Error);
    expect(sent).toEqual([]);
  });
});

describe('answers', () => {
  it('converts keys, and reads an empty answer as null', async () => {
    answers = [{ text: '{"_ns_version":3,"minimal_users":[]}' }, {}];

    expect(await settled(BackendService.getGroupChats(true))).toEqual({
      value: { _nsVersion: 3, minimalUsers: [] },
    });
    expect(await settled(BackendService.getGroupChats(true))).toEqual({ value: null });
  });

  it('reports an answer that was cut short, and nothing of what it says', async () => {
    answers = [{ text: '{"user":{"phone":"+12003000001' }];

    const { error } = await settled(BackendService.getAllData());
    const text = 'Deserialization failed';

    expect(error).toMatchObject({ code: 1000, response: { status: 422, text } });
    expect(crashReporter.captureMessage).toHaveBeenCalledWith(text, {
      tags: { method: 'get', url: expect.stringMatching(/^\/corvane\/refresh/), status: 200 },
      length: 30,
    });
    expect(sent).toHaveLength(1);
  });
});

describe('the token', () => {
  it('goes with every request but the translations', async () => {
    BackendService.setAccessToken('A');
    BackendService.setAccessToken('');
    await settled(BackendService.getAllData());
    await settled(BackendService.getTranslations());

    expect(sent.map(({ headers }) => headers.get('Authorization'))).toEqual(['Token A', undefined]);
  });

  it.each([
    ['A', 'B'],
    ['A', undefined],
    [undefined, 'B'],
  ])('drops an answer asked for under %s that arrives under %s', async (before, after) => {
    const change = () => (after ? BackendService.setAccessToken(after) : BackendService.removeAccessToken());

    BackendService.setAccessToken(before);
    BackendInstance.defaults.adapter = async config => {
      change();
      return wire(config);
    };

    expect((await settled(BackendService.getAllData())).error).toMatchObject({ code: 1001 });
    BackendService.setAccessToken('C');
    expect(await settled(BackendService.getTranslations())).toEqual({ value: null });
  });
});

describe('retries', () => {
  it('carry the key of the change that they repeat, and no two changes the same', async () => {
    jest.mocked(files.readFile).mockResolvedValue(new ArrayBuffer(1) as never);
    answers = ['lost', {}, 'lost', {}, 'lost', {}];
    await settled(BackendService.setMetadata({}));
    await settled(BackendService.uploadFile('file:///tmp/a.pdf', 'posts'));
    await settled(BackendService.deleteGroupChatPost(1));
    const keys = sent.map(({ headers }) => headers.get('Idempotency-Key'));
    const [first, , upload, , deletion] = keys;

    expect(keys).toEqual([first, first, upload, upload, deletion, deletion]);
    expect(new Set([first, upload, deletion, undefined]).size).toBe(4);
  });

  it('go by the key that their caller holds, and are new without one', async () => {
    answers = ['timeout', {}, 'timeout', {}];
    for (const key of ['mine', 'mine', undefined, undefined])
      await settled(BackendService.sendFeedback('Hi', 1, key));
    const [first, second, third, fourth] = sent.map(({ headers }) => headers.get('Idempotency-Key'));

    expect([first, second]).toEqual(['mine', 'mine']);
    expect(fourth).not.toBe(third);
  });

  const { getAllData, sendFeedback, updateGroupChat, updateUser } = BackendService;

  const cases: [
    name: string,
    call: () => Promise<unknown>,
    answers: Answer[],
    tries: number,
    failed: boolean,
  ][] = [
    ['a lost GET until it succeeds', () => getAllData(), ['lost', 'lost', {}], 3, false],
    ['a lost POST too', () => sendFeedback('Hi', 1), ['lost', {}], 2, false],
    [
      'a GET that the server fails, four tries in all',
      () => getAllData(),
      [{ status: 503, text: '{}' }],
      4,
      true,
    ],
    [
      'a PUT that the server fails',
      () => updateGroupChat(1, {}),
      [{ status: 500, text: '{}' }, {}],
      2,
      false,
    ],
    ['no POST that the server fails', () => sendFeedback('Hi', 1), [{ status: 503, text: '{}' }], 1, true],
    ['no PATCH that the server fails', () => updateUser({}), [{ status: 503, text: '{}' }], 1, true],
    ['no refused request', () => getAllData(), [{ status: 429, text: '{}' }], 1, true],
    ['no time-out', () => getAllData(), ['timeout'], 1, true],
    ["nor Android's", () => getAllData(), ['timeout on Android'], 1, true],
  ];

  it.each(cases)('%s', async (_name, call, given, tries, failed) => {
    answers = given;

    const { error } = await settled(call());

    expect(sent).toHaveLength(tries);
    expect(error !== undefined).toBe(failed);
    expect(new Set(sent.map(({ data }) => data)).size).toBe(1);
  });

  it('gives a lost connection one form', async () => {
    answers = ['lost'];

    expect((await settled(getAllData())).error).toMatchObject({ message: 'Network Error', code: null });
  });
});

describe('removals', () => {
  const { deleteFamilyMember, deleteUser, exitChat } = BackendService;
  const refusal = (status: number): Answer => ({ status, text: '{}' });

  it.each<[name: string, call: () => Promise<unknown>, answers: Answer[], outcomes: string[]]>([
    ['asked for before', () => deleteFamilyMember(1), ['timeout', refusal(404)], ['failed', 'done']],
    ['asked for by a retry', () => exitChat(1), ['lost', refusal(403)], ['done']],
    ['with the sign-in that asks', () => deleteUser(), ['timeout', refusal(401)], ['failed', 'done']],
    ['by somebody else', () => deleteFamilyMember(1), [refusal(404)], ['failed']],
    [
      'after an answer to the last request',
      () => deleteFamilyMember(1),
      ['timeout', {}, refusal(404)],
      ['failed', 'done', 'failed'],
    ],
    ['not, but forbidden', () => deleteFamilyMember(1), ['timeout', refusal(400)], ['failed', 'failed']],
  ])('what is gone %s', async (_how, call, given, outcomes) => {
    answers = [...given];
    const seen = [];
    while (seen.length < outcomes.length) seen.push((await settled(call())).error ? 'failed' : 'done');

    expect(seen).toEqual(outcomes);
  });
});

describe('uploads', () => {
  const bytes = new Blob(['photo']);

  it('sends the file as it is', async () => {
    jest.mocked(files.readFile).mockResolvedValue(bytes);
    answers = [{ text: '"stored.jpg"' }];

    expect(await settled(BackendService.uploadPhoto('file:///tmp/my photo.jpg', 'posts/a/b'))).toEqual({
      value: 'stored.jpg',
    });
    expect(sent[0]).toMatchObject({
      method: 'post',
      url: '/corvane/file_upload?upload_to=posts/a/b',
      data: bytes,
    });
    expect(sent[0]?.headers.get('Content-Disposition')).toBe('attachment; filename=my photo.jpg');
    expect(sent[0]?.headers.getContentType()).toBe('image/jpeg');
  });

  it('sends nothing when the file cannot be read', async () => {
    const failure = new Error('gone');

    jest.mocked(files.readFile).mockRejectedValue(failure);

    expect(await settled(BackendService.uploadFile('file:///tmp/a.pdf', 'posts'))).toEqual({
      error: failure,
    });
    expect(sent).toEqual([]);
  });

  it('gives up after 20 seconds without a move, however long it has moved before', async () => {
    jest.mocked(files.readFile).mockResolvedValue(bytes);
    answers = ['never'];

    const outcome = jest.fn();
    const upload = BackendService.uploadFile('file:///tmp/a.mp4', 'posts').catch(outcome);

    await jest.advanceTimersByTimeAsync(19_000);
    sent[0]?.onUploadProgress?.({} as never);
    await jest.advanceTimersByTimeAsync(19_000);
    // The phone held the app still for an hour.
    jest.setSystemTime(Date.now() + 3_600_000);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(outcome).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1_000);
    await upload;

    expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ code: 'ECONNABORTED' }));
    expect(sent).toHaveLength(1);
  });

  it.each([
    ['goes on with the others', 'first', 5],
    ['drops the others when somebody else has signed in', 'second', 3],
  ])('has three files under way at a time, then %s', async (_, laterToken, total) => {
    jest.mocked(files.readFile).mockResolvedValue(bytes);
    answers = ['never'];
    BackendService.setAccessToken('first');
    const uploads = Promise.allSettled(
      Array.from({ length: 5 }, () => BackendService.uploadPhoto('file:///tmp/a.jpg', 'posts')),
    );

    await jest.advanceTimersByTimeAsync(19_000);
    expect(sent).toHaveLength(3);

    BackendService.setAccessToken(laterToken);
    await settled(uploads);
    expect(sent).toHaveLength(total);
  });
});
