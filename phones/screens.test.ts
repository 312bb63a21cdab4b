import { table } from './table';
import { visitAll } from './visits';

visitAll('classLeader', { screens: table.screens });
