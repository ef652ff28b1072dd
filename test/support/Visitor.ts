/** For tests: a player in front of the game, who reads and taps. The game runs as in a browser, but draws nothing. */
import { setTimeout as wait } from 'node:timers/promises';
import { vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import startScenes from '../../generated/scenes/start.json';
import { settings } from '../../src/core/deploy.ts';
import { Http } from '../../src/core/Http.ts';
import { hooks } from '../../src/core/hooks.ts';
import { getGameObj, getInstance, instanceArr } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { hitTest } from '../../src/engine/hitTest.ts';
import { loader } from '../../src/engine/Loader.ts';
import type { Node } from '../../src/engine/Node.ts';
import { addScenes, type SceneSpec } from '../../src/engine/scene.ts';
import { timer } from '../../src/engine/timer.ts';
import { getSDK } from '../../src/login/channel/getSDK.ts';
import { gamePage } from '../../src/login/gamePage.ts';
import { LoginAgain } from '../../src/login/LoginAgain.ts';
import { packages } from '../../src/login/packages.ts';
import { SelectServiceUi } from '../../src/login/server/SelectServiceUi.ts';
import { BaseControl } from '../../src/ui/BaseControl.ts';
import { stage } from '../../src/ui/stage.ts';
import { BaseView } from '../../src/ui/views/BaseView.ts';
import type { Standin } from '../../standin/main.ts';
import '../../src/login/channel/SDKBTMEROLKVET.ts';
import '../../src/login/LogInService.ts';
import '../../src/login/UserService.ts';

/** Real milliseconds. The first login of a file compiles the frame, which takes long on a busy machine. */
const PATIENCE = 60_000;
const CITY = 3;
const original = { connectionLost: hooks.connectionLost, fetch: loader.fetch, packages: { ...packages } };
const plain = (text: string): string => text.replace(/\s/g, '');

/** An empty view in place of the city, which has nothing to do with how the player gets there. */
class City extends BaseControl {
  override getView(): BaseView {
    this.view ??= Object.assign(new BaseView('Loading/Loading'), { control: this, name: 'city' });
    return this.view;
  }
}

/** Looks again and again until there is an answer. */
async function until<T>(look: () => T | undefined, complaint: string): Promise<T> {
  for (const end = Date.now() + PATIENCE; Date.now() < end; await wait(5)) {
    const found = look();
    if (found !== undefined) return found;
  }
  throw new Error(`${complaint}. The stage says: ${[...textsOn(stage)].join(' | ')}`);
}

export class Visitor {
  readonly #frames = setInterval(() => timer.step(timer.now + 33), 4);

  constructor(standin: Standin) {
    addScenes(startScenes as Record<string, SceneSpec>);
    Object.assign(settings.channel, { ip: standin.address, activityIp: `${standin.address}/` });
    loader.base = `http://${standin.address}/res/`;
    loader.fetch = async (url, options) => {
      if (/\.(png|jpg)$/.test(url)) return new Response(null, { status: 404 });
      return fetch(url, options);
    };
    SocketControl.socket.dial = (address) => new NodeSocket(address) as unknown as WebSocket;
    hooks.connectionLost = LoginAgain.show;
    for (const part of ['show', 'fetchSecondPackage'] as const) vi.spyOn(gamePage, part).mockImplementation(() => {});
    Object.assign(globalThis, { channelShell: shell(standin) });
    // The features of both packages have nothing to do with how the player gets in.
    packages['zjs/min/tavex.min'] = () => import('../../src/login/packages/frame.ts');
    packages['zjs/min/tavex2.min'] = () => import('../../src/login/second/Game2Main.ts');
    instanceArr.set('MainCityControl', new City());
    getSDK().init();
  }

  /** Waits until something on the stage says this. */
  sees(text: string): Promise<Node> {
    return until(() => findNode(stage, plain(text)), `Nothing says "${text}"`);
  }
  /** Taps a text or a node, as soon as nothing covers it and it has stopped moving. */
  async tap(on: string | Node): Promise<void> {
    const node = typeof on === 'string' ? await this.sees(on) : on;
    const reach = () => {
      const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
      const hit = hitTest(stage, middle);
      // A caption lies in or beside the ground that takes the tap, but a whole screen is no button.
      const button = hit?.parent?.parent === stage || hit?.parent === stage ? hit : hit?.parent;
      return hit?.parent !== stage && (node.contains(hit) || button?.contains(node)) ? middle : undefined;
    };
    const { x, y } = await until(reach, `${typeof on === 'string' ? on : 'This'} can't be tapped`);
    await this.tapAt(x, y);
  }
  async tapAt(x: number, y: number): Promise<void> {
    stage.fingerDown(x * stage.scaleX, y * stage.scaleY);
    stage.fingerUp(x * stage.scaleX, y * stage.scaleY);
    await wait(10);
  }

  /** Agrees to everything and starts the game. */
  async starts(): Promise<void> {
    await this.sees('进入游戏');
    const isOpen = (it: Node): it is SelectServiceUi => it instanceof SelectServiceUi && it.isOpened;
    const choice = await until(() => stage.children.find(isOpen), 'The screen has not opened');
    if (!choice.duiGouSp.visible) await this.tap(choice.duiGouBg);
    await this.tap('进入游戏');
  }
  async enters(): Promise<void> {
    await this.tap('登录游戏');
    await this.starts();
    await this.arrives();
  }

  /** Waits until the player stands in the city and nothing is in his way. */
  async arrives(): Promise<void> {
    const isThere = () =>
      getInstance('UserService').isAddMainView && !LoginAgain.isAdd && getGameObj('ViewControl')?.viewType === CITY;
    await until(() => isThere() || undefined, 'The player has not arrived');
  }

  leave(): void {
    clearInterval(this.#frames);
    if (!SocketControl.isClose) SocketControl.clean();
    // Messages on the screen go back to their pool before the stage is emptied, which would destroy them.
    for (const tip of [...getInstance('TipsControl').tips]) tip.callBack();
    for (const child of [...stage.children]) child.destroy();
    instanceArr.clear();
    SocketControl.addListenerInfo.clear();
    Object.assign(packages, original.packages);
    Object.assign(Http, { isOff: false, jsessionId: '', requestList: [] });
    hooks.connectionLost = original.connectionLost;
    loader.fetch = original.fetch;
    loader.release('Config/Config.zipp');
  }
}

/** The phone's shell, which signs the player in. */
const shell = ({ address }: Standin) => {
  const it = {
    os: 'android',
    game: undefined as { login(token: string): void } | undefined,
    bridge: {
      async call(operation: string) {
        if (operation !== 'login') return;
        const reply = await fetch(`http://${address}/channel/sign-in`);
        it.game?.login(((await reply.json()) as { token: string }).token);
      },
    },
  };
  return it;
};

const textOf = (node: Node): string => {
  const { text, label } = node as { text?: unknown; label?: unknown };
  return typeof text === 'string' ? text : typeof label === 'string' ? label : '';
};
function findNode(node: Node, text: string): Node | undefined {
  if (!node.visible || node.destroyed) return undefined;
  for (const child of [...node.children].reverse()) {
    const found = findNode(child, text);
    if (found) return found;
  }
  return plain(textOf(node)).includes(text) ? node : undefined;
}
function* textsOn(node: Node): Generator<string> {
  if (!node.visible) return;
  if (textOf(node)) yield textOf(node);
  for (const child of node.children) yield* textsOn(child);
}
