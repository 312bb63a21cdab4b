export type SurveyOption = { id: number; type?: string; description: string };

export const surveyOptions: SurveyOption[] = [
  {
    id: 1,
    type: 'Pindle',
    description: 'I love gathering people  for get-togethers, coffees and playdates.',
  },
  {
    id: 2,
    type: 'Planner',
    description:
      'My calendar is always up-to-date with school events, sign-up deadlines and local happenings.',
  },
  {
    id: 3,
    type: 'Researcher',
    description: 'I figure out camps, after-school sports and activities, and plan adventures.',
  },
  { id: 4, description: 'I like to join in rather than plan or instigate!' },
  { id: 5, description: 'I’m something else!' },
];

export const textOf = ({ type, description }: SurveyOption) =>
  type ? `${type}: ${description}` : description;
