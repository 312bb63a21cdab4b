import { Calendar, type CalendarEventDetails } from './calendarLinks';

const picnic = { title: 'Picnic', startDate: '2027-03-14' };
const local = (time: string) => new Date(`2027-03-${time}`).toISOString();

it.each<[Partial<CalendarEventDetails>, string, string, string]>([
  [
    { startTime: '09:30:00', endTime: '11:00:00' },
    '20270314T093000/20270314T110000',
    '14T11:00:00',
    '14T11:00',
  ],
  [
    { startTime: '18:00', endDate: '2027-03-16', endTime: '10:00' },
    '20270314T180000/20270316T100000',
    '16T10:00:00',
    '16T10:00',
  ],
  [{ startTime: '23:30:00', endTime: null }, '20270314T233000/20270315T003000', '15T00:30:00', '15T00:30'],
  [{}, '20270314/20270315', '14', '14T00:00'],
  [{ endDate: '2027-03-16' }, '20270314/20270317', '16', '16T23:59:59.999'],
  [{ endDate: '2027-03-14' }, '20270314/20270315', '14', '14T23:59:59.999'],
])('ends %j as each calendar counts', (times, dates, outlookEnd, deviceEnd) => {
  const event = { ...picnic, ...times };
  const allDay = !event.startTime;

  expect(Calendar.transformDataForGCalEvent(event)).toEqual({ action: 'TEMPLATE', text: 'Picnic', dates });
  expect(Calendar.transformDataForOutlookWebEvent(event)).toMatchObject({
    allday: String(allDay),
    enddt: `2027-03-${outlookEnd}`,
  });
  expect(Calendar.transformEventDataForAppleEvent(event)).toEqual({
    title: 'Picnic',
    allDay,
    startDate: local(`14T${event.startTime ?? '00:00'}`),
    endDate: local(deviceEnd),
  });
});

it('keeps what a parent wrote within its own parameter', () => {
  const event = { ...picnic, title: 'Tea & cake', description: 'Room #4', location: 'a=b' };

  expect(Calendar.createGCalEventUrl(event)).toBe(
    'https://calendar.google.com/calendar/render?action=TEMPLATE&text=Tea%20%26%20cake&details=Room%20%234&location=a%3Db&dates=20270314%2F20270315',
  );
  expect(Calendar.createOutlookWebEventLink(event)).toBe(
    'https://outlook.live.com/calendar/deeplink/compose?path=%2Fcalendar%2Faction%2Fcompose&rru=addevent&subject=Tea%20%26%20cake&body=Room%20%234&location=a%3Db&allday=true&startdt=2027-03-14&enddt=2027-03-14',
  );
});

it('takes the markup out of the words', () => {
  const description = '<b>Bring</b> a hat<br><a href="https://park.example">The park</a>';
  const event = { ...picnic, title: '<h>Picnic</h>', description };
  const words = 'Bring a hat\nThe park (https://park.example)';

  expect(Calendar.transformDataForGCalEvent(event)).toMatchObject({ text: 'Picnic', details: words });
  expect(Calendar.transformDataForOutlookWebEvent(event)).toMatchObject({ subject: 'Picnic', body: words });
  expect(Calendar.transformEventDataForAppleEvent(event)).toMatchObject({ title: 'Picnic', notes: words });
});
