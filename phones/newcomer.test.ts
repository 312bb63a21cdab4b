import { table } from './table';
import { visitAll } from './visits';

visitAll('newcomer', table);
