@rem Windows has no "exec", with which the script "start" begins.
@%*
