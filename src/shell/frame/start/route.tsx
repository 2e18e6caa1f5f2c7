/** Every route: the host beside the router draws the screens, and reads only the path. */
export const Route = () => null;
