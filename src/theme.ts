import { registerSkins, type Skin } from './engine';

/** Every feature keeps its layouts in its `skins.ts`; here they get the names that the screens ask for. */
const files = import.meta.glob<Record<string, Skin>>('./**/*[sS]kins.ts', { eager: true });

registerSkins(Object.assign({}, ...Object.values(files)));
