export { truck as default } from '../truck';
