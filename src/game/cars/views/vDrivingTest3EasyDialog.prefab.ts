export { schoolPanel as default } from '../course/schoolPanel';
