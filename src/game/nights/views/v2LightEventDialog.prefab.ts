export { default } from './vLightEventDialog.prefab';
