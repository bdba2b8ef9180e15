export { homeStage as default } from '@/world/home/homeStage';
