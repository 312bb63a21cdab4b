import { table } from './table';
import { visitAll } from './visits';

visitAll('stranger', table);
