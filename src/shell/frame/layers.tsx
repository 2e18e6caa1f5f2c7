import type { Host } from '@/contract/host';
import type { Layer } from '@/contract/plug';
import { plugged } from '@/shell/plugs';

/** What features lay over the screens, the first one lowest. */
export const Layers = ({ host, names }: { host: Host; names: readonly Layer[] }) =>
  names.map((name) => {
    const Drawn = plugged.layers[name];
    return Drawn && <Drawn key={name} host={host} />;
  });
