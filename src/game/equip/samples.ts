/*
 * Maps names of views to functions that make their opening data, many of them from the first
 * divine piece the player owns. As functions they read `EquipService` when called, not on import.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';
import type { EquipInfoModel } from './EquipInfoModel.ts';

/**
 * The player must own a divine piece; otherwise this yields undefined despite its type.
 */
const weapon = (): EquipInfoModel => getInstance('EquipService').equipArr.find(({ isDivine }) => isDivine)!;

/** What the views of equipment are opened with in tests. */
export const samples: Samples = {
  EquipChooseUI: () => 1,
  EquipClassPanel: () => '1:2',
  EquipClearPanel: weapon,
  EquipComPreview: weapon,
  EquipComposeChooseUi: () => ({ role: 'material', classLv: 2 }),
  EquipComposeTipUi: () => ({ equip: weapon(), type: 2 }),
  EquipDressUI: weapon,
  EquipFgCostUI: () => 1,
  EquipFgOk: () => [weapon()],
  EquipFgSpeedUI: () => false,
  EquipFgTipUI: () => 11,
  EquipLockTip: weapon,
  EquipLvTip: () => makeView('EquipLvTip', () => {}),
  EquipLvTipUI: () => ({ equip: weapon(), rows: [weapon().getLvMainAtt()] }),
  TipEquipUi: () => ({ id: weapon().equipId, isCost: true }),
};
