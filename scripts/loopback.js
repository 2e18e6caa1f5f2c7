// The bundler listens on every interface by itself; with this file loaded first, on this machine only.
const { Server } = require('node:net');

const { listen } = Server.prototype;
Server.prototype.listen = function (port, ...rest) {
  if (typeof port === 'object' && port !== null)
    return listen.call(this, 'port' in port ? { ...port, host: '127.0.0.1' } : port, ...rest);
  if (typeof port !== 'number') return listen.call(this, port, ...rest);
  return listen.call(this, port, '127.0.0.1', ...rest.filter((argument) => typeof argument === 'function'));
};
