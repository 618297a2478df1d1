@rem Windows has no "exec", with which the npm scripts begin.
@%*
