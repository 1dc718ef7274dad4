// Land: disasters, the ruin that wars leave, the people's number, and what drifts by itself.
