export { default } from './vLightEventHotelDialog.prefab';
