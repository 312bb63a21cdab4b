export { GenericPill } from './GenericPill';
export { GenericPillDropDown, type GenericPillOption } from './GenericPillDropDown';
export { GenericPillEntryPoint } from './GenericPillEntryPoint';
export { PillDropDownRow } from './PillDropDownRow';
