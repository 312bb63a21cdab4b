import { getZoomStart } from './zoomStart';

it.each([
  [
    { x: 0, y: 700, width: 100, height: 100 },
    { x: -150, y: 350, scaleX: 0.25, scaleY: 0.25 },
  ],
  [
    { x: 175, y: 200, width: 50, height: 400 },
    { x: 0, y: 0, scaleX: 0.5, scaleY: 0.5 },
  ],
  [{ x: 10, y: 10, width: 0, height: 0 }, undefined],
])('starts the zoom over %j', (frame, start) => {
  expect(getZoomStart(frame, { width: 400, height: 800 })).toEqual(start);
});
