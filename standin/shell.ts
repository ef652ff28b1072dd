/**
 * Plays the phone's shell around the game: signs the player in and takes payments. It runs in the page, before the
 * game, which finds it as `channelShell` and enters itself there as `game`.
 */
interface ChannelShell {
  os: 'android' | 'ios';
  bridge: { call(name: string, text: string): void };
  game?: { login(token: string): void };
}

/** An address of the channel's services: they are on the host from which this script was loaded. */
const channelAddress = (path: string): string => new URL(path, shellAddress).href;
const shellAddress = (document.currentScript as HTMLScriptElement).src;

/** The game's calls to which the shell reacts. With all others the game only tells it something. */
const operations: Record<string, (text: string) => unknown> = {
  async login() {
    try {
      const reply = await fetch(channelAddress('/channel/sign-in'));
      shell.game?.login((await reply.json()).token);
    } catch {
      alert('登录失败，请检查网络');
    }
  },
  pay: showPaymentSheet,
  openShop: () => alert('渠道商城暂未开放'),
};

/** How long the channel keeps a late payment from the server, in ms. */
const LATE = 10_000;

/** Returns why the money was not taken, or nothing if it was. */
async function charge(order: string, delay: number): Promise<string | undefined> {
  try {
    const body = new URLSearchParams({ order, delay: String(delay) });
    return (await (await fetch(channelAddress('/channel/pay'), { method: 'POST', body })).json()).msg;
  } catch {
    return '请检查网络';
  }
}

function element(tag: string, style: string, ...content: (Node | string)[]): HTMLElement {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.append(...content);
  return made;
}

/** Lies over the game and offers every way in which a payment can end. The game isn't told here how it has ended. */
function showPaymentSheet(order: string): void {
  const { name, price } = JSON.parse(order) as { name: string; price: number };
  const notice = element('p', 'min-height:20px;margin:0 0 8px;color:#b03030');
  const end = (failure?: string) => (failure ? notice.replaceChildren(`支付失败：${failure}`) : sheet.remove());
  const choice = (words: string, colours: string, act: () => unknown) => {
    const style = 'display:block;width:100%;margin-top:8px;padding:12px;border:0;border-radius:10px;font:inherit';
    return Object.assign(element('button', `${style};${colours}`, words), { onclick: act });
  };
  const plain = 'background:#eef1f4;color:#414f64';
  const card = element(
    'div',
    'width:min(340px,80vw);padding:20px;border-radius:16px 16px 0 0;background:#fff;text-align:center',
    element('p', 'margin:0;color:#75664f', `模拟收银台 · ${name}`),
    element('p', 'margin:8px 0;font-size:36px;font-weight:bold', `¥${price}`),
    notice,
    choice('确认支付', 'background:#2d7a66;color:#fff', async () => end(await charge(order, 0))),
    choice(`支付，${LATE / 1000} 秒后到账`, plain, async () => end(await charge(order, LATE))),
    choice('模拟支付失败', plain, () => end('余额不足')),
    choice('取消', plain, () => end()),
  );
  const cover = 'position:fixed;inset:0;z-index:99;display:grid;place-items:end center;background:#0b1726bd';
  const sheet = element('div', `${cover};font:16px sans-serif;color:#2f3534`, card);
  document.body.append(sheet);
}

const shell: ChannelShell = {
  os: 'android',
  bridge: {
    call(name, text) {
      console.debug('shell', name, text);
      operations[name]?.(text);
    },
  },
};

Object.assign(window, { channelShell: shell });

export {};
