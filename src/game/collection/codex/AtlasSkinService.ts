import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { serverDay } from '../../city/OpenService.ts';
import { HeroConfig, type SkinRow } from '../../hero/HeroConfig.ts';
import { type AttributeRecord, addProperty, getInitPercentage } from '../../hero/power/attributes.ts';
import { Browsing, ownedFirst } from './Browsing.ts';

export const isSkinActive = (skinId: number): boolean => getInstance('HeroSkinService').getIsActiv(skinId);

/** The codex of skins. The server knows nothing of it: all follows from which skins are activated. */
export class AtlasSkinService {
  readonly browsing = new Browsing();

  /** The skin that the screens show. */
  get skinId(): number {
    return this.browsing.chosen;
  }

  /** The listed skins of a grade whose heroes are of a class (0: of any), the activated ones first. */
  getHeroByClasses(classes: number, grade: number): SkinRow[] {
    const skins = Table.findArrByObj('skinHandbookConfig', { skinType: grade })
      .filter(({ needDay }) => serverDay() >= needDay)
      .flatMap(({ skinId }) => Table.get('heroSkinConfig', skinId) ?? [])
      .filter(({ heroId }) => {
        const hero = HeroConfig.getByHeroId(heroId);
        return hero && (classes === 0 || hero.classes === classes);
      });
    return ownedFirst(skins, ({ id }) => isSkinActive(id));
  }

  /** What the activated skins add to every hero, listed or not. */
  getAtt(): AttributeRecord {
    return Table.getAll('skinHandbookConfig')
      .filter(({ skinId }) => isSkinActive(skinId))
      .reduce((sum, row) => addProperty(sum, row), getInitPercentage());
  }
}
register('AtlasSkinService', AtlasSkinService);
