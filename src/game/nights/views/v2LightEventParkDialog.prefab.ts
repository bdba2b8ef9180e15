export { default } from './vLightEventParkDialog.prefab';
