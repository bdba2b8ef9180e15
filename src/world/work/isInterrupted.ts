export { isInterrupted } from '@/kit/isInterrupted';
