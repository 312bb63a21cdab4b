import { table } from './table';
import { visitAll } from './visits';

visitAll('classLeader', { sheets: table.sheets });
