import { httpGet, httpPost } from '../tools/http';
import type { NetworkAdapterBase } from './NetworkAdapterBase';
import type { NetworkTask } from './NetworkTask';

export interface HttpRequest {
  url: string;
  /** Sent by POST if it is set. */
  postData?: string;
}
const PATIENCE = 10_000;

/** Requests by plain HTTP. The answer is a text. */
export class NetworkAdapterHttp implements NetworkAdapterBase {
  request(task: NetworkTask, answered: (response: unknown) => void, failed: () => void): void {
    const { url, postData } = task.getRequestData() as HttpRequest;
    const options = { url: this.address(url), timeoutMillisecond: PATIENCE, success: answered, fail: failed };
    if (postData === undefined) httpGet(options);
    else httpPost({ ...options, postData });
  }
  protected address(url: string): string {
    return url;
  }
}

/** Requests to a game server whose address is a setting of the build. */
export class NetworkAdapterHttpZvServer extends NetworkAdapterHttp {
  constructor(private readonly server: string) {
    super();
  }
  protected override address(url: string): string {
    return this.server + url;
  }
}
