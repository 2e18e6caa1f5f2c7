/** What every private entry's key begins with. */
export const privateStart = 'private:';

/** The vault key of an entry that belongs to one captain and goes when they sign out. */
export const privateKey = (owner: string, name: string): string => `${privateStart}${owner}:${name}`;
