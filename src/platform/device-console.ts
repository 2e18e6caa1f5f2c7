// A phone needs no stand-in for itself; see the browser's module of this name.
export {};
