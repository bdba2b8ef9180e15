export { editorStage as default } from '@/world/home/editorStage';
