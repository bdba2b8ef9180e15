export { default } from './vFarmStoreItem.prefab';
