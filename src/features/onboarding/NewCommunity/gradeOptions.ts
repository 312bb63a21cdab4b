import { elementaryGrades } from '../../../constants';

export const gradeOptions = elementaryGrades.map(grade => ({ id: grade, val: grade }));
