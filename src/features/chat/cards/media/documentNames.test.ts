import { getDocumentNames } from './documentNames';

it.each([
  [{ localFileName: 'Plan.pdf' }, 'pdf', 'Plan.pdf'],
  [{ fileUrl: 'https://media.example/7-file.xlsx', localFileName: 'Rota' }, 'xlsx', 'Rota'],
  [{ fileUrl: 'https://media.example/7.pdf?key=a.b', originalFilename: 'Plan.pdf' }, 'pdf', 'Plan.pdf'],
  [{ fileUrl: 'https://media.example/report.PDF' }, 'PDF', 'report.PDF'],
  [{ fileUrl: 'https://media.example/notes' }, 'notes', 'notes'],
])('names %j', (item, extension, displayName) => {
  expect(getDocumentNames(item)).toEqual({ extension, displayName });
});
