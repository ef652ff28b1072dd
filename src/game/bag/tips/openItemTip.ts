/*
 * Picks the tip for an item record and opens it. A table maps item types to functions that either
 * return a panel, which openItemTip then adds, or open one themselves and return undefined. Types
 * not in the table fall back to TipProp.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { itemType } from '../items/itemType.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

/** Returns the tip to open; undefined if it has opened one by itself. */
type OpenTip = (record: PropParsingTools) => BaseSmallPanel | undefined;

/**
 * A function, so that the service is looked up when a tip is opened and not while this module
 * loads.
 */
const secondPackage = () => getInstance('PublicGame2Fun');

const heroTip: OpenTip = ({ id }) => makeView('HeroTips', { heroId: id, isConfig: true });
const mountTip =
  (isS: boolean): OpenTip =>
  ({ id }) => {
    // The form shown is the one with hxId 1. The request carries that row's own id, or 0 if the
    // mount has no such row.
    const form = Table.findByObj('mountHxConfig', { mountId: id, hxId: 1 });
    return makeView('TipMountUI', true, { hxId: form?.id ?? 0, mountId: id, isS });
  };

/** Things with a tip of their own; all others share one. */
const tips: { readonly [Type in number]?: OpenTip } = {
  [itemType.equip]: ({ id }) => makeView('PackEquipTipUi', { equip: { equipId: id }, isEnemy: false }),
  [itemType.hero]: heroTip,
  [itemType.relic]: ({ id, isGet }) =>
    makeView('ArtifactTips', { artifactId: id, isConfig: true, type: 1, isGet, isS: 0 }),
  [itemType.mount]: mountTip(false),
  [itemType.mountShard]: mountTip(true),
  [itemType.child]: ({ id }) => makeView('TipZiNvUI', id),
  [itemType.soul]: ({ id, isGet }) => makeView('TipSoul', { soulId: 0, isConfig: true, id, isGet }),
  // void drops whatever the call returns, so openItemTip sees undefined and adds no second panel.
  [itemType.machinePart]: ({ id }) => void secondPackage().addApplianceTips(id),
  [itemType.starEquip]: ({ id }) => void secondPackage().addZwSdTips(id),
  [itemType.totem]: ({ id }) => void secondPackage().openTotemTips(id),
  [itemType.totemShard]: ({ id }) => void secondPackage().openTotemDebrisTips(id),
};

/** Shows what a thing is. */
export function openItemTip(record: PropParsingTools): void {
  // A record that counts as a whole hero gets the hero tip whatever its type, so this check comes
  // before the table.
  const open = record.isWholeHero ? heroTip : (tips[record.type] ?? ((it) => makeView('TipProp', it)));
  const tip = open(record);
  if (tip) getInstance('ViewControl').addSmallPanel(tip);
}
