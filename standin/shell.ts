/**
 * Plays the phone's shell around the game: signs the player in and takes payments. It runs in the page, before the
 * game, which finds it as `channelShell` and enters itself there as `game`.
 */
interface ChannelShell {
  os: 'android' | 'ios';
  bridge: { call(name: string, text: string): void };
  game?: { login(token: string): void };
}

/** What the game asks of the phone. Everything else it only tells. */
const operations: Record<string, (text: string) => unknown> = {
  async login() {
    try {
      const reply = await fetch('/channel/sign-in');
      shell.game?.login((await reply.json()).token);
    } catch {
      alert('登录失败，请检查网络');
    }
  },
  async pay(order) {
    const reply = await fetch('/channel/pay', { method: 'POST', body: new URLSearchParams({ order }) });
    if (!reply.ok) alert('支付未完成');
  },
  openShop: () => alert('渠道商城暂未开放'),
};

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
