export { resultSheet as default } from '../theory/resultSheet';
