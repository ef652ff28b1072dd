/** Plays the browser and the phone's shell for the game, for tests without either. */
import { vi } from 'vitest';
import startScenes from '../../generated/scenes/start.json';
import { deploy, settings } from '../../src/core/deploy.ts';
import { Http } from '../../src/core/Http.ts';
import { hooks } from '../../src/core/hooks.ts';
import { Message } from '../../src/core/Message.ts';
import { loadSchema } from '../../src/core/ProtoUtil.ts';
import { getGameObj, getInstance, instanceArr } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { Table } from '../../src/core/Table.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import { loader } from '../../src/engine/Loader.ts';
import { Node } from '../../src/engine/Node.ts';
import { addScenes, type SceneSpec } from '../../src/engine/scene.ts';
import { storeNow } from '../../src/engine/storage.ts';
import { timer } from '../../src/engine/timer.ts';
import { getSDK } from '../../src/login/channel/getSDK.ts';
import { gamePage } from '../../src/login/gamePage.ts';
import { LoginAgain } from '../../src/login/LoginAgain.ts';
import { packages } from '../../src/login/packages.ts';
import { forgetPlayer } from '../../src/login/reset.ts';
import type { TableName } from '../../src/schema/types.ts';
import { stage } from '../../src/ui/stage.ts';
import { hookTaps } from '../../src/ui/tapHook.ts';
import { viewEvents } from '../../src/ui/views/viewEvents.ts';
import { settingsFor } from '../../standin/server/settings.ts';
import { allTables } from '../../standin/server/tables.ts';
import { HOST, type Network } from './Network.ts';
import { seenNotices } from './seenNotices.ts';
import '../../src/login/channel/SDKBTMEROLKVET.ts';
import '../../src/login/LogInService.ts';
import '../../src/login/UserService.ts';
import '../../src/ui/LoadUtil.ts';

addScenes(startScenes as Record<string, SceneSpec>);
hookTaps();
// Loaded before the time of any test runs, in the order in which a player gets them.
await loadSchema();
for (const load of Object.values(packages)) await load();

function phoneShell(network: Network) {
  const operations: Record<string, (text: string) => Promise<unknown>> = {
    async login() {
      const { token } = await (await network.fetch('/channel/sign-in')).json();
      getSDK().login(token);
    },
    pay: (order) => network.fetch('/channel/pay', { body: new URLSearchParams({ order }) }),
  };
  return { os: 'android', bridge: { call: (name: string, text: string) => void operations[name]?.(text) } };
}

function newStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> {
  const kept = new Map(Object.entries(seenNotices));
  return {
    getItem: (key) => kept.get(key) ?? null,
    setItem: (key, text) => void kept.set(key, text),
    removeItem: (key) => void kept.delete(key),
  };
}

const readTables = Table.OnLoadZipOver;
/** The archive that was read last, the edition of the tables that it became, and for how many ms it was read. */
let known: { zip: ArrayBuffer; edition: number; time: number } | undefined;

/**
 * Reading the design tables takes half of a login, so all players share them. Their rows are frozen. On the game's clock
 * it takes as long as ever: otherwise chance would hang on which tests came before.
 */
async function shareTables(zip: ArrayBuffer): ReturnType<typeof readTables> {
  if (known?.zip === zip && known.edition === Table.edition) {
    loader.release(deploy.zippName);
    getInstance('TipsControl').arr = Table.getAll('tipsConfig');
    const { time } = known;
    await new Promise((resolve) => setTimeout(resolve, time));
    return 'ready';
  }
  const start = Date.now();
  const outcome = await readTables(zip);
  for (const name of Object.keys(allTables()) as TableName[]) Table.getAll(name).forEach(Object.freeze);
  known = { zip, edition: Table.edition, time: Date.now() - start };
  return outcome;
}

/** Loads the game's page, up to its first screen. `storage` is that of an earlier page in the same browser. */
export function openPage(network: Network, { hasOwnTables = false, storage = newStorage() } = {}): void {
  if (!hasOwnTables) vi.spyOn(Table, 'OnLoadZipOver').mockImplementation(shareTables);
  vi.stubGlobal('fetch', network.fetch);
  vi.stubGlobal('channelShell', phoneShell(network));
  vi.stubGlobal('localStorage', storage);
  for (const part of ['show', 'fetchSecondPackage'] as const) vi.spyOn(gamePage, part).mockImplementation(() => {});
  Object.assign(settings.channel, settingsFor(HOST).channel);
  loader.base = '/res/';
  SocketControl.socket.dial = network.dial;
  hooks.connectionLost = LoginAgain.show;
  TimeUtil.forgetServer();
  Http.initPath();
  getSDK().init();
}

/** Leaves nothing of the game for the next test in the file. */
export function closePage(): void {
  storeNow();
  if (!SocketControl.isClose) SocketControl.clean();
  forgetPlayer();
  for (const tip of getGameObj('TipsControl')?.tips ?? []) tip.callBack();
  for (const child of [...stage.children]) child.destroy();
  timer.flush();
  for (const instance of instanceArr.values()) {
    for (const list of [TimeUtil.timerArray, TimeUtil.zeroPointArr, TimeUtil.upDateArr]) list.delete(instance);
    timer.clearAll(instance);
    Message.forget(instance);
    viewEvents.offOwner(instance);
    if (instance instanceof Node) instance.destroy();
  }
  instanceArr.clear();
  SocketControl.addListenerInfo.clear();
  Object.assign(Http, { isOff: false, jsessionId: '', requestList: [] });
}
