/*
 * Checks what the channel class sends to the login service and to the phone's shell, and how it
 * reads the shop's answer. A fake shell on `globalThis` notes each call in `asked`, while requests
 * are caught before they leave. The singletons keep state, so they are dropped from `instanceArr`
 * after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Http } from '../../core/Http.ts';
import { getInstance, instanceArr } from '../../core/registry.ts';
import { HttpRequest } from '../../engine/HttpRequest.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { SelectServiceInfo } from '../server/SelectServiceInfo.ts';
import { getSDK } from './getSDK.ts';
import { pageTools } from './pageTools.ts';
import './SDKBTMEROLKVET.ts';
import '../server/SelectServiceService.ts';

/** What the phone's shell was asked. */
let asked: [name: string, text: string][] = [];
const shell = (os: string) => ({ os, bridge: { call: (name: string, text: string) => asked.push([name, text]) } });
beforeEach(() => {
  asked = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(globalThis, { channelShell: shell('android') });
});
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(globalThis, { channelShell: undefined });
  // With `Http.send` mocked no answer comes, so `isSigningIn` stays true on the old instance, and
  // the next token would be ignored.
  for (const name of ['SDKBTMEROLKVET', 'SelectServiceService', 'ChaoJiShangChengService1']) instanceArr.delete(name);
});

// Only a text of three parts counts: "me#7" has no service token, so the open id stays empty as
// well. The 7 is not sent, since the request has a fixed `platformId` of 1.
test.each([
  ['me#7#secret', { openid: 'me', platformId: 1, token: 'secret' }],
  ['me#7', { openid: '', platformId: 1, token: '' }],
  ['', { openid: '', platformId: 1, token: '' }],
])('the token "%s" signs in with %o', (token, fields) => {
  const send = vi.spyOn(Http, 'send').mockImplementation(() => {});
  getSDK().login(token);
  // The second call returns early, as the first is still unanswered.
  getSDK().login(token);
  expect(send).toHaveBeenCalledExactlyOnceWith(
    'user/login',
    { head: 10002, server_id: 1, channelId: 80000, version: expect.any(String), ...fields },
    expect.anything(),
    getSDK(),
    expect.anything(),
  );
});

test.each([
  [
    'android',
    [
      ['login', '111'],
      ['pay', 'order'],
      ['upDataLv', '0'],
      ['setName', ''],
    ],
  ],
  [
    'ios',
    [
      ['login:', ''],
      ['pay:', 'order'],
      ['upDataLv:', '0'],
      ['setName:', ''],
    ],
  ],
  ['web', []],
])('the shell of %s hears %o', (os, calls) => {
  Object.assign(globalThis, { channelShell: shell(os) });
  const toast = vi.spyOn(TipsControl, 'show').mockImplementation(() => {});
  const sdk = getSDK();
  sdk.sdkLogin();
  sdk.pay({ payMsg: 'order' });
  // Type 1 is none of the occasions and is passed over. Types 3 and 4 come without a player, so
  // level 0 and an empty name are sent. The empty name stays empty on Android, too, because `??`
  // puts "111" only in place of a missing text.
  for (const type of [1, 3, 4]) sdk.report(type);
  expect(asked).toEqual(calls);
  // Without a shell the player reads why nothing happens.
  expect(toast).toHaveBeenCalledTimes(calls.length ? 0 : 1);
});

test('the channel hears who has entered which server', () => {
  const role = () => JSON.parse(asked.pop()![1]);
  // Without a player and a chosen server, the zone is named after server 1 as "S.1".
  getSDK().report(2);
  expect(role()).toMatchObject({ roleId: '', zoneName: 'S.1', partyName: '帮派.0', isNewRole: '0' });
  const server = { id: 3, server_id: 3, server_name: '东海听潮', open_time: 0 };
  getInstance('SelectServiceService').nowService = new SelectServiceInfo(server);
  const player = { user_id: 7, userLv: 5, petName: '云', vipLv: 2, isNew: 1, association: 9, serverId: 3 };
  getSDK().report(2, 0, 0, '', { ...player, getCurrencyNum: () => 88 });
  expect(role()).toEqual({
    roleId: '7',
    roleName: '云',
    zoneId: '3',
    zoneName: '东海听潮',
    partyName: '帮派.9',
    roleLevel: 5,
    roleVipLevel: 2,
    balance: 88,
    isNewRole: '1',
  });
});

test.each([
  [{ data: { is_open: 1 } }, true],
  [{ data: { is_open: 0 } }, false],
  [{}, false],
])('the shop answers %o', (reply, isOpen) => {
  vi.spyOn(HttpRequest.prototype, 'send').mockImplementation(() => {});
  getInstance('ChaoJiShangChengService1').getShow();
  // The held-back request is still first in the list, and its `queue` tells `Http` whose answer
  // this is.
  Http.completeHandler(JSON.stringify(reply), Http.requestList[0]!.queue);
  expect(Object.values(getSDK().getActivity()).map((it) => it.isOpen())).toEqual([isOpen]);
});

test('base64 takes the low 8 bits', () => {
  // The characters become the bytes 61, E9 and 00: of 4E00 only the low byte is left.
  expect(pageTools.base64_encode('aé\u4e00')).toBe('YekA');
});
