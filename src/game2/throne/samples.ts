/*
 * Gives made-up arguments with which views of the throne features can be shown without a server.
 */
import { MsgCMD } from '../../core/events.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  // Loading does nothing and the list is empty, so the panel appears without records.
  TPCaiRecordPanel: () => ({ title: '竞猜记录', event: MsgCMD.WZ_JINGCAI_MSG, load: () => {}, records: () => [] }),
  TeamZBAward: () => 2,
  TeamZBSBuy: () => ({ teamId: 'a', teamName: '凌云三侠', integral: 2000, rank: 1, list1: [] }),
  TeamZBXiangQing: () => ({
    teamId1: 'a',
    teamName1: '凌云三侠',
    teamId2: 'b',
    teamName2: '踏雪同盟',
    list: [],
    winnerMap: [],
    winNum1: 0,
    winNum2: 0,
  }),
  TeamZBZhanBao: () => 'matches',
  // Both sides are undefined and the winner's id is 0, so the panel must cope without players.
  TPRecordDetailPanel: () => ({ left: undefined, right: undefined, fights: [{ fight: 1, winUserId: 0 }] }),
};
