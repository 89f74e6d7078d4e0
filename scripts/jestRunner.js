// A worker that has done its work can need longer to free its memory than the runner waits for it, which then
// complains. The system is quicker. Only a worker has somebody to send to.
if (process.send) process.once('exit', () => process.kill(process.pid, 'SIGKILL'))

module.exports = require('jest-circus/runner')
