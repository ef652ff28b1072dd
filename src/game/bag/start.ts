import './icon/PublicIconUi.ts';
import './items/ItemLooks.ts';
