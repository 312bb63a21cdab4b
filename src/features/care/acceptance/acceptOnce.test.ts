import { EToolType } from '../../../constants';
import { makeCareAsk } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { Sketch } from '../../../utils';
import { acceptOnce } from './acceptOnce';

it('says yes anew when the first yes, whose answer was lost, has been called off since', async () => {
  const { dispatch } = makeStore();
  const sketch = new Sketch();
  const ask = { ...makeCareAsk(), creator: undefined, toolType: EToolType.CARE_ASK } as const;
  const accept = jest
    .fn()
    .mockRejectedValueOnce(new Error('lost'))
    .mockResolvedValueOnce({ ...ask, a10y: null })
    .mockResolvedValueOnce({ ...ask, a10y: 5 });
  const sayYes = () => dispatch(acceptOnce(sketch, 'at nine', (_, key) => () => accept(key)));

  await expect(sayYes()).rejects.toThrow('lost');
  await sayYes();

  const [first, again, anew] = accept.mock.calls.map(([key]) => key);
  expect(again).toBe(first);
  expect(anew).toEqual(expect.any(String));
  expect(anew).not.toBe(first);
});
