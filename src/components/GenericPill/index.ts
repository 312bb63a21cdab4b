export { GenericPill } from './GenericPill';
export { GenericPillDropDown, type GenericPillOption, PillDropDownRow } from './GenericPillDropDown';
export { GenericPillEntryPoint } from './GenericPillEntryPoint';
