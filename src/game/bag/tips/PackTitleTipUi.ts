import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { DBManager } from '../../../ui/widgets/DB.ts';
import type { PropsModule, PropsRow } from '../../player/PropsModule.ts';
import { itemType } from '../items/itemType.ts';
import { propCategory as category } from '../items/propCategory.ts';
import { closeForSources, showItem } from './showItem.ts';

/** What a prop unlocks: its picture, its figure, and a row with what it adds. */
interface Unlocked {
  picture: string;
  figure: string;
  bonus: object | null;
}

const unlocks: { readonly [Category in number]?: (id: number) => Unlocked } = {
  [category.leadFashion](id) {
    const row = Table.get('leadingActorFashionConfig', id);
    const isMan = getInstance('UserDataModel').sexId === 1;
    return {
      picture: (isMan ? row?.manIcon : row?.girlIcon) ?? '',
      figure: (isMan ? row?.manAction : row?.girlAction) ?? '',
      bonus: row,
    };
  },
  [category.heroSkin](id) {
    const row = Table.get('heroSkinConfig', id);
    return { picture: row?.icon ?? '', figure: row?.action ?? '', bonus: row };
  },
  [category.title](id) {
    const row = Table.get('leadingTitleConfig', id);
    return { picture: '', figure: getInstance('UserDataModel').getMyAction(), bonus: row };
  },
};

/** Whether the player has what a prop unlocks. */
const owned: { readonly [Category in number]?: (id: number) => boolean } = {
  [category.leadFashion]: (id) => getInstance('FashionService').isHave(id),
  [category.heroSkin]: (id) => getInstance('HeroSkinService').getIsActiv(id),
};

/** A title, a costume or a skin: what it looks like and what it adds. */
export class PackTitleTipUi extends smallPanel('Pack/PackTitleTip')<{ info: PropsModule; isPack?: boolean }> {
  propt: PropsModule | undefined;
  type = 0;
  isPack = false;

  override initData({ info, isPack = false }: { info: PropsModule; isPack?: boolean }): void {
    this.propt = info;
    this.type = info.type ?? 0;
    this.isPack = isPack;
    const record = showItem(this, info.prop_id, itemType.prop);
    this.x_num.text = Tools.digitalConversion(info.prop_num);
    this.x_desc.text = record.info;
    this.x_btn1.visible = record.getSource().length > 0;
    this.#showUnlocked(unlocks[this.type]?.(unlockedBy(info.award)));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1 && this.propt) closeForSources(this, this.propt.prop_id, itemType.prop);
    else if (target === this.x_btn2) this.#use();
  }

  /** Takes the prop apart if the player already has what it unlocks. */
  #use(): void {
    const { propt: prop, type } = this;
    const row = prop?.getConfig();
    this.cost();
    if (!prop || !row) return;
    const fashions = getInstance('FashionService');
    const isOwned = owned[type];
    if (isOwned?.(unlockedBy(row.award)) && fashions.isResolveProp(row, prop.prop_num)) {
      fashions.resolveProp(prop.prop_id, prop.prop_num, row);
    } else this.#jump(row, isOwned !== undefined);
  }
  /** Leads to the place where the prop is used. With `onlyFromBag`, a tip that was opened elsewhere leads nowhere. */
  #jump({ skip }: PropsRow, onlyFromBag: boolean): void {
    const target = onlyFromBag && !this.isPack ? 0 : skip;
    if (target || !onlyFromBag) getInstance('PackService').jumpView(target);
  }

  #showUnlocked({ picture, figure, bonus }: Unlocked = { picture: '', figure: '', bonus: null }): void {
    this.x_headImg.skin = picture;
    this.x_titleImg.skin = this.type === category.title ? ((bonus as { icon?: string } | null)?.icon ?? '') : '';
    if (figure) this.x_figureBox.addChild(DBManager.createDragonByName(figure)).play('stand');
    const entries = bonus ? getInstance('AttributeService').getShowArrByConfig(bonus) : [];
    const names = family(this, 'x_attName');
    for (const [i, value] of family(this, 'x_att').entries()) {
      const entry = entries[i];
      names[i]!.text = entry?.name ?? '';
      value.text = entry ? `+${entry.val}${entry.bfh}` : '';
    }
  }
}
registerView('PackTitleTipUi', PackTitleTipUi);

/** The costume, skin or title that a prop gives is the first number of its award. */
const unlockedBy = (award: string | undefined): number => Number.parseInt(award ?? '', 10) || 0;
