import { table } from './table';
import { visitAll } from './visits';

visitAll('nobody', table);
