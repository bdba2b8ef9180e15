/*
 * Wraps the platform's one request call, with its single `done` callback, in GET and POST helpers
 * that report through separate success and fail callbacks. Both helpers pass through one shared
 * sender, which adds the method and, for POST, the body and its content type.
 */
import { platform } from '@/engine/platform/platform';

export interface HttpOptions {
  url: string;
  timeoutMillisecond: number;
  success(text: string): void;
  fail(reason: string): void;
}
export interface HttpPostOptions extends HttpOptions {
  postData: string;
  contentType?: string;
}

const send = (method: 'GET' | 'POST', options: HttpOptions, extra: { body?: string; headers?: Record<string, string> } = {}): void => {
  platform.request({
    method,
    url: options.url,
    timeout: options.timeoutMillisecond,
    ...extra,
    done: (error, text) => {
      // Only null means success. A "status 404" reaches `fail` as "404", "timeout" stays as it is,
      // and "refused" becomes "on error :refused".
      if (error === null) options.success(text);
      else options.fail(error === 'timeout' ? error : /^status /.test(error) ? error.slice(7) : `on error :${error}`);
    },
  });
};

/** Sends a request and calls one callback once: with the text, or with "timeout", a status or the error. */
export const httpGet = (options: HttpOptions): void => send('GET', options);
export const httpPost = (options: HttpPostOptions): void =>
  send('POST', options, {
    body: options.postData,
    headers: { 'Content-Type': options.contentType ?? 'application/x-www-form-urlencoded;charset=utf-8' },
  });
