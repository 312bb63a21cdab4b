import { BackendService } from '../../../services';
import { makeChild } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { saveChanges } from './saveChanges';

const before = { name: 'Kim', foodAllergies: 'Nuts', noFoodAllergies: false };

it.each([
  ['nothing', {}, []],
  ['only what was changed', { name: 'Kimi' }, [{ name: 'Kimi' }]],
  ['a new photo', { photoFilename: 'kim.jpg' }, [{ photoFilename: 'kim.jpg' }]],
  [
    'an allergy together with "none"',
    { foodAllergies: 'Eggs' },
    [{ foodAllergies: 'Eggs', noFoodAllergies: false }],
  ],
])('sends %s', async (_, changes, bodies) => {
  const child = makeChild();
  jest.spyOn(BackendService, 'getMyUserInfo').mockRejectedValue(new Error());
  const update = jest.spyOn(BackendService, 'updateFamilyMember').mockReset().mockResolvedValue(child);

  await makeStore().dispatch(saveChanges(child, { ...before, ...changes }, before));

  expect(update.mock.calls).toEqual(bodies.map(body => [child.id, body]));
});
