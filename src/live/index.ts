export { UserServices } from './UserServices';
