export { type NUXBullet, NUXBullets } from './NUXBullets';
export { NUXSheet } from './NUXSheet';
