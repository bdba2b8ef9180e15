export { default } from './vTimesNewsNoticeTaskItem.prefab';
