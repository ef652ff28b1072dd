import { deploy, settings } from '../../core/deploy.ts';
import { Http } from '../../core/Http.ts';
import { register } from '../../core/registry.ts';

const PATH = 'sdkh5activity/sdk_open_judge/wemtorakkvetzf';

/** The channel's own shop, which has an icon among the activities while it is open. */
export class ChaoJiShangChengService1 {
  isShowCjsc = false;

  getShow(): void {
    const address = deploy.httpHead + settings.channel.activityIp + PATH;
    Http.sendQuietly('', { act_type_number: 3 }, this.#answered, this, null, address);
  }
  isShow(): boolean {
    return this.isShowCjsc;
  }

  #answered({ data }: { data?: { is_open?: number } }): void {
    this.isShowCjsc = data?.is_open === 1;
  }
}
register('ChaoJiShangChengService1', ChaoJiShangChengService1);
